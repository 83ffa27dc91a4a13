/*
 * Builds the two use cases that open the legal pages from one template. Each waits for the
 * repository to deliver the page's address and then has the coordinator navigate.
 */
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorType, type ICoordinator } from '../types';
import type { INavigateToLegalPageUseCase } from './types';

/** Not through the coordinator service, which does the same: it needs the very modules that ask for these. */
const createUseCase = (
  getAddress: 'getLicenseAgreement' | 'getPrivacyPolicy',
  navigate: 'navigateToLicenseAgreement' | 'navigateToPrivacyPolicy',
) => {
  // Runs anew for each call of createUseCase, so each page gets a class and an injection record of
  // its own.
  @injectable({ dependencies: [IAppConfigurationRepositoryType, ICoordinatorType] })
  class NavigateToLegalPageUseCase implements INavigateToLegalPageUseCase {
    constructor(
      private readonly repository: IAppConfigurationRepository,
      private readonly coordinator: ICoordinator,
    ) {}

    async execute(): Promise<string> {
      // Only the success of the lookup counts, not the address. A rejection stops execute before
      // it navigates.
      await this.repository[getAddress]();
      return this.coordinator[navigate]();
    }
  }
  return NavigateToLegalPageUseCase;
};

export const NavigateToLicenseAgreementsUseCase = createUseCase('getLicenseAgreement', 'navigateToLicenseAgreement');
export const NavigateToPrivacyPolicyUseCase = createUseCase('getPrivacyPolicy', 'navigateToPrivacyPolicy');
