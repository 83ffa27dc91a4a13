import type { Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { PopUp } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import type { LoadingViewData } from '#/Core/Presentation/Navigation/Screens/whileLoading';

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
  updateChoiceItem(reason: ChoiceItem): void;
  updatePassword(password: string): void;
  onRequestAccountDeletion(): Promise<void>;
  onErrorDismiss(): void;
}

export const IDeleteAccountViewModelType: Token<IDeleteAccountViewModel> = { description: 'IDeleteAccountViewModel' };
