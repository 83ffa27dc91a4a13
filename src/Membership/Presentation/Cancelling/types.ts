import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';

export interface CancelMembershipScreenViewData extends LoadingViewData {
  /** The reasons, as the customer has left them. */
  choiceItems: ChoiceItem[];
  /** There while the customer is asked to confirm. Its buttons get their texts from the screen. */
  popUp?: { interactions: Interaction[] };
}

export interface ICancelMembershipScreenViewModel {
  readonly viewData: CancelMembershipScreenViewData;
  /** Takes the reason that was pressed, or commented on. A second press leaves none chosen. */
  readonly updateChoiceItems: (reason: ChoiceItem) => void;
  /** Asks the customer to confirm. */
  readonly submit: () => void;
  confirm(): Promise<void>;
  readonly onDismissError: () => void;
}

export const ICancelMembershipScreenViewModelType: Token<ICancelMembershipScreenViewModel> = {
  description: 'ICancelMembershipScreenViewModel',
};
