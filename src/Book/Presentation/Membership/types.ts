import type { BookingMembershipDetails } from '#/Book/Data/types';
import type { Id } from '#/Book/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface MembershipViewData extends LoadingViewData {
  /** The offer. */
  value: BookingMembershipDetails | null;
}

/** Each call names the booking for which the offer is made. */
export interface IMembershipScreenViewModel {
  readonly viewData: MembershipViewData;
  readonly getDetails: (transactionId: Id) => void;
  readonly submit: (transactionId: Id) => void;
  readonly dismiss: (transactionId: Id) => void;
  readonly onDismissError: () => void;
}

export const IMembershipScreenViewModelType: Token<IMembershipScreenViewModel> = {
  description: 'IMembershipScreenViewModel',
};
