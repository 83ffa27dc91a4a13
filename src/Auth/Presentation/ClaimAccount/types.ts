/*
 * Declares what the button and the screen for claiming an account ask of their view models, each
 * with a token. Interfaces do not exist at run time, so the tokens stand for them in the
 * container.
 */
import type { Token } from '#/Core/Frame/Container/types';

export interface IClaimAccountInfoButtonComponentViewModel {
  /** Opens the screen that explains what claiming an account is for. */
  readonly claimAccount: () => Promise<string>;
}

export const IClaimAccountInfoButtonComponentViewModelType: Token<IClaimAccountInfoButtonComponentViewModel> = {
  description: 'IClaimAccountInfoButtonComponentViewModel',
};

export interface IClaimAccountInfoScreenViewModel {
  /**
   * Goes on to the claiming itself, unlike the member of the same name above.
   */
  readonly claimAccount: () => Promise<string>;
  readonly dismiss: () => void;
}

export const IClaimAccountInfoScreenComponentViewModelType: Token<IClaimAccountInfoScreenViewModel> = {
  description: 'IClaimAccountInfoScreenComponentViewModel',
};
