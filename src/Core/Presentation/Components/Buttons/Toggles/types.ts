import type { ViewStyle } from 'react-native';
import type { ButtonLayout, ButtonProps } from '../Base/types';

/** What a button with a value takes. It has neither hint nor link, and nothing at its end. */
export interface ValueButtonProps extends Omit<
  ButtonProps,
  'hint' | 'bold' | 'link' | 'disabledPressAnimation' | 'iconRight' | 'imageRight' | 'iconRightStyle'
> {
  /** Whether it is on. */
  value?: boolean;
}

/** How buttons with a value are laid out. */
export type ValueButtonLayout = Omit<ButtonLayout, 'smWrapper' | 'mdWrapper' | 'lgWrapper' | 'boldText'>;

/** The looks of such a button. */
export interface ValueButtonLook extends Record<'container' | 'hover' | 'pressed', ViewStyle> {
  text: { color: string };
  disabled?: ViewStyle;
}
