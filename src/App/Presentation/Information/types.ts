import type { BuildInformationRow } from '#/App/Domain/Information/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { Language } from '#/Core/Frame/Contracts/configuration';
import type { LoadingViewData } from '#/Core/Presentation/Navigation/Screens/whileLoading';
import type { OpeningHost } from '../types';

export interface BuildInformationViewData extends LoadingViewData {
  rows: BuildInformationRow[];
}

export interface IBuildInformationScreenViewModel {
  readonly viewData: BuildInformationViewData;
  /** Copies the value. */
  onPress(value: string): void;
  onErrorDismiss(): void;
}

export const IBuildInformationScreenViewModelType: Token<IBuildInformationScreenViewModel> = {
  description: 'IBuildInformationScreenViewModel',
};

export interface LegalPageViewData extends LoadingViewData {
  /** Of the page; empty until it is known. */
  url: string;
}

export interface ILegalPageScreenViewModel {
  readonly viewData: LegalPageViewData;
  /** The address is known, and still the page does not come. */
  onPageError(message: string): void;
  /** Closes the screen: without its page there is nothing on it. */
  onErrorDismiss(): void;
}

export const ILicenseAgreementScreenViewModelType: Token<ILegalPageScreenViewModel> = {
  description: 'ILicenseAgreementScreenViewModel',
};

export const IPrivacyPolicyScreenViewModelType: Token<ILegalPageScreenViewModel> = {
  description: 'IPrivacyPolicyScreenViewModel',
};

export interface LanguagesViewData extends LoadingViewData {
  options: Language[];
  /** The one in use, if the business still offers it. */
  selected_option?: Language;
}

export interface ILanguagesScreenViewModel {
  readonly viewData: LanguagesViewData;
  selectLanguage(language: Language): Promise<void>;
  onErrorDismiss(): void;
}

export const ILanguagesScreenViewModelType: Token<ILanguagesScreenViewModel> = {
  description: 'ILanguagesScreenViewModel',
};

export interface RightsFooterViewData {
  /** What the application is called; empty until it is known. */
  text: string;
}

export interface IRightsFooterViewModel {
  readonly viewData: RightsFooterViewData;
  load(): Promise<void>;
  navigateToLicenseAgreement(host: OpeningHost): Promise<void>;
  navigateToPrivacyPolicy(host: OpeningHost): Promise<void>;
}

export const IRightsFooterViewModelType: Token<IRightsFooterViewModel> = { description: 'IRightsFooterViewModel' };
