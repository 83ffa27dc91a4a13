import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { MembershipDetails } from '#/Membership/Data/types';

export interface MembershipScreenViewData extends LoadingViewData {
  /** With the customer's option. */
  details: MembershipDetails;
  /** Until the details are known, and while none of the plan's options is chosen. */
  disabledSubmit: boolean;
}

export interface IMembershipScreenViewModel {
  readonly viewData: MembershipScreenViewData;
  readonly updateChoiceItem: (option: ChoiceItem) => void;
  /** Buys, renews or cancels, as the customer's membership stands. */
  readonly submit: () => Promise<void>;
  readonly onDismissError: () => void;
}

export const IMembershipScreenViewModelType: Token<IMembershipScreenViewModel> = {
  description: 'IMembershipScreenViewModel',
};
