import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { CreditActivity, CreditExplain } from '#/Membership/Data/types';

/** `loading` and `error` tell of the screen that is to open next. */
export interface CreditsScreenViewData extends LoadingViewData {
  availableCredits: number;
  availableCreditsFormatted: string;
  /** Absent until they have been loaded: only then it is known whether there are any. */
  creditActivities?: CreditActivity[];
  explains: CreditExplain[];
}

export interface ICreditsScreenViewModel {
  readonly viewData: CreditsScreenViewData;
  /** Opens the invitations, which bring credit. */
  readonly getCredits: () => Promise<void>;
  /** Opens the membership. */
  readonly joinToTheClub: () => Promise<void>;
  readonly onExplain: (explain: CreditExplain) => Promise<void>;
  readonly onDismissError: () => void;
}

export const ICreditsScreenViewModelType: Token<ICreditsScreenViewModel> = { description: 'ICreditsScreenViewModel' };
