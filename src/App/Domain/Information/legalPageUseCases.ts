/*
 * Makes two injectable use cases that return the address of a legal page and open nothing.
 */
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IGetLegalPageUseCase } from './types';

/**
 * Each call declares a new class, so the two can be registered separately.
 */
const createUseCase = (getAddress: (repository: IAppConfigurationRepository) => Promise<string>) => {
  @injectable({ dependencies: [IAppConfigurationRepositoryType] })
  class GetLegalPageUseCase implements IGetLegalPageUseCase {
    constructor(private readonly repository: IAppConfigurationRepository) {}

    execute(): Promise<string> {
      return getAddress(this.repository);
    }
  }
  return GetLegalPageUseCase;
};

/**
 * The arrow function calls the method on the repository itself, which keeps its this intact.
 */
export const GetLicenseAgreementUseCase = createUseCase((repository) => repository.getLicenseAgreement());
export const GetPrivacyPolicyUseCase = createUseCase((repository) => repository.getPrivacyPolicy());
