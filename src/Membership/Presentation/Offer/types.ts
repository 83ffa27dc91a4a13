import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { MembershipPlan } from '#/Membership/Data/types';

export interface MembershipModalScreenViewData extends LoadingViewData {
  /** With the customer's option. */
  choice: MembershipPlan | null;
  /** Until the plan is known, and while none of its options is chosen. */
  disabledSubmit: boolean;
}

export interface IMembershipModalScreenViewModel {
  readonly viewData: MembershipModalScreenViewData;
  readonly updateChoiceItem: (option: ChoiceItem) => void;
  readonly subscribe: () => Promise<void>;
  /** The caller that has opened the offer goes on. */
  readonly close: () => Promise<void>;
  readonly dismissError: () => void;
}

export const IMembershipModalScreenViewModelType: Token<IMembershipModalScreenViewModel> = {
  description: 'IMembershipModalScreenViewModel',
};
