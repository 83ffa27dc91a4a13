import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { BookingPosition, BookingTransactionSettings, ChoiceItem, Id } from '#/Book/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import type { WaitingProps } from '../useWaiting';
import type { Change } from './changeItem';
import type { FormStyle } from './formStyle';

/** What all items of a form are drawn with. */
export interface Form extends WaitingProps {
  style: FormStyle;
  localization: LocalizationTexts;
  settings?: BookingTransactionSettings;
  transactionId?: Id;
  /** Where the booking stands; "init" before there is one. */
  position?: BookingPosition;
  /** Goes on to the next question. */
  onSubmit?: () => void;
  /** Takes what a question still has to do before the next one, such as saving an address. Gives what takes it back. */
  beforeNext?: (task: () => Promise<void>) => () => void;
  /** Keeps "Next" waiting, though the booking holds an answer. */
  holdNext?: (isHeld: boolean) => void;
  /** Opens the pop-up for what the studio tells of an item. */
  showInfo: (name: string, markup: string) => void;
}

/** What the view of one item takes. */
export interface FormItemProps {
  item: ChoiceItem;
  /** The list that it stands in. */
  list: readonly ChoiceItem[];
  form: Form;
  change: (change: Change) => void;
  /** Draws the items that belong to it. */
  drawItems: (style?: StyleProp<ViewStyle>, isShown?: boolean) => ReactNode;
}
