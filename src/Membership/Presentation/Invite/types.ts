import type { Token } from '#/Core/Frame/Container/types';
import type { ShareOption } from '#/Core/Frame/Contracts/configuration';
import type { ReferralStat } from '#/Membership/Data/types';

export interface InviteScreenViewData {
  /** The link was copied in place of being shared, which nothing else tells. */
  hasSuccessCopyPopUp: boolean;
  /** The link with the customer's code; empty until it is known. */
  referralCode: string;
  referralStats: ReferralStat[];
}

export interface IInviteScreenViewModel {
  readonly viewData: InviteScreenViewData;
  readonly onShare: (option: ShareOption) => void;
  readonly hideCopyPopUp: () => void;
}

export const IInviteScreenViewModelType: Token<IInviteScreenViewModel> = { description: 'IInviteScreenViewModel' };
