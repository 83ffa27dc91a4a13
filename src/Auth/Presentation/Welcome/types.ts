import type { Token } from '#/Core/Frame/Container/types';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';

export interface BackgroundViewData {
  /** Of the film behind the sign-in; empty without one. */
  video_url: string;
}

export interface IBackgroundViewModel {
  readonly viewData: BackgroundViewData;
}

export const IBackgroundViewModelType: Token<IBackgroundViewModel> = { description: 'IBackgroundViewModel' };

export interface WelcomeScreenViewData {
  loading: boolean;
  /** The business has several regions, and the customer has chosen none yet. */
  isRequiringToSelectProfile: boolean;
  /** In place of the buttons for sign-up and sign-in; empty for these. */
  interactions: readonly Interaction[];
}

export interface IWelcomeScreenViewModel {
  readonly viewData: WelcomeScreenViewData;
  readonly signIn: () => void;
  readonly signUp: () => void;
}

export const IWelcomeScreenViewModelType: Token<IWelcomeScreenViewModel> = { description: 'IWelcomeScreenViewModel' };
