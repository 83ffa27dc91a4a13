import type { Token } from '#/Core/Frame/Container/types';
import type { ActionUseCase } from '#/Core/Frame/Contracts/instructions';

// What other modules may ask of the shell. They have tokens of their own with these names.

export interface IRequireMembershipUseCase {
  /** Offers the membership; completes when the customer has subscribed or closed the offer. */
  execute(): Promise<string>;
}

export const IRequireMembershipUseCaseType: Token<IRequireMembershipUseCase> = {
  description: 'IRequireMembershipUseCase',
};

export interface INavigateToLegalPageUseCase {
  /** Fails without an address of the page, and offline. */
  execute(): Promise<string>;
}

export const INavigateToLicenseAgreementsUseCaseType: Token<INavigateToLegalPageUseCase> = {
  description: 'INavigateToLicenseAgreementsUseCase',
};

export const INavigateToPrivacyPolicyUseCaseType: Token<INavigateToLegalPageUseCase> = {
  description: 'INavigateToPrivacyPolicyUseCase',
};

/** The name by which the business's instructions ask for the use case below. */
export const OnboardingAction = 'onboarding';

export type IOnboardingActionUseCase = ActionUseCase;

export const IOnboardingActionUseCaseType: Token<IOnboardingActionUseCase> = {
  description: 'IOnboardingActionUseCase',
};
