import type { SignTabs } from '#/Auth/AuthConfig';
import type { SocialCredentials } from '#/Auth/Data/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export type SignTab = (typeof SignTabs)[keyof typeof SignTabs];

export interface SignRouteParams {
  screen?: SignTab;
  referral_code?: string;
  /** Of an invitation. */
  merge_token?: string;
}

/** `loading` while the screen is being closed. */
export interface SignScreenViewData extends LoadingViewData {
  /** What the screen shows: the welcome, or one of the two forms. */
  tab: SignTab;
  /** Whether there is a way out without signing in. */
  hasDismiss: boolean;
  /** The forms that wait for the server. */
  busyTabs: readonly SignTab[];
  /** Of the customer who has recommended the business. */
  code: string;
}

/** What the sign screen gives its forms. */
export interface SignFormProps {
  /** On dark ground. */
  light?: boolean;
  onStartLoading?: () => void;
  onEndLoading?: () => void;
}

export interface SignFormViewData extends LoadingViewData {
  hasEmailAuth: boolean;
  /** The e-mail entry counts. */
  hasSocialProviders: boolean;
  canClaimAccount: boolean;
}

export interface ISignFormViewModel {
  readonly viewData: SignFormViewData;
  readonly submitSocial: (social: SocialCredentials) => Promise<void>;
  readonly claimAccount: () => unknown;
  readonly onError: (failure: { message: string }) => void;
  readonly dismissError: () => void;
}

export interface ISignScreenViewModel {
  readonly viewData: SignScreenViewData;
  /** Whether the customer has to wait for what the screen shows. */
  readonly isBusy: boolean;
  /** Whether something lies before the sign-in, also where that is the only screen. */
  readonly hasWayBack: boolean;
  readonly onRouteParams: (params?: SignRouteParams) => void;
  readonly onTabChange: (tab: SignTab) => void;
  readonly onStartLoading: (tab: SignTab) => void;
  readonly onEndLoading: (tab: SignTab) => void;
  /**
   * Leaves the sign-in. Nothing happens while the customer waits, nor where they must sign in, unless they go back to a step
   * before.
   */
  readonly onDismissAuth: (isBack?: boolean) => Promise<void>;
  readonly onErrorDismiss: () => void;
}

export const ISignScreenViewModelType: Token<ISignScreenViewModel> = { description: 'ISignScreenViewModel' };
