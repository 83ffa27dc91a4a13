import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { PopUp } from '#/Core/Presentation/Navigation/ScreenFrame/types';

export interface DeleteAccountViewData extends LoadingViewData {
  /** The reasons for leaving. */
  choiceItems: ChoiceItem[];
  password: string;
  /** What the business answers to the request. */
  popUp?: PopUp;
}

export interface IDeleteAccountViewModel {
  readonly viewData: DeleteAccountViewData;
  /** Takes the reason that was chosen, or commented on. */
  readonly updateChoiceItem: (reason: ChoiceItem) => void;
  readonly updatePassword: (password: string) => void;
  readonly onRequestAccountDeletion: () => Promise<void>;
  readonly onErrorDismiss: () => void;
}

export const IDeleteAccountViewModelType: Token<IDeleteAccountViewModel> = { description: 'IDeleteAccountViewModel' };
