import type { Token } from '#/Core/Frame/Container/types';

type BuildInformationId = 'application_name' | 'company' | 'copyright' | 'version' | 'build' | 'bundle-build' | 'guid';

export interface BuildInformationRow {
  id: BuildInformationId;
  title: string;
  /** The value; empty where it is not known. */
  description: string;
}

export interface IGetBuildInformationUseCase {
  /** What tells this installation from others: all of it, or only what is asked for, in the same order. */
  execute(ids?: readonly BuildInformationId[]): Promise<BuildInformationRow[]>;
}

export const IGetBuildInformationUseCaseType: Token<IGetBuildInformationUseCase> = {
  description: 'IGetBuildInformationUseCase',
};

export interface IGetLegalPageUseCase {
  /** The address. Fails when the business has none, and offline. */
  execute(): Promise<string>;
}

export const IGetLicenseAgreementUseCaseType: Token<IGetLegalPageUseCase> = {
  description: 'IGetLicenseAgreementUseCase',
};

export const IGetPrivacyPolicyUseCaseType: Token<IGetLegalPageUseCase> = { description: 'IGetPrivacyPolicyUseCase' };
