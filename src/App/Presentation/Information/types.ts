import type { BuildInformationRow } from '#/App/Domain/Information/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { Language } from '#/Core/Frame/Contracts/configuration';
import type { OpeningHost } from '../types';

export interface BuildInformationViewData extends LoadingViewData {
  rows: BuildInformationRow[];
}

export interface IBuildInformationScreenViewModel {
  readonly viewData: BuildInformationViewData;
  /** Copies the value. */
  readonly onPress: (value: string) => void;
  readonly onErrorDismiss: () => void;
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
  readonly onPageError: (message: string) => void;
  /** Closes the screen: without its page there is nothing on it. */
  readonly onErrorDismiss: () => void;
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
  readonly selectLanguage: (language: Language) => Promise<void>;
  readonly onErrorDismiss: () => void;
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
  readonly load: () => Promise<void>;
  readonly navigateToLicenseAgreement: (host: OpeningHost) => Promise<void>;
  readonly navigateToPrivacyPolicy: (host: OpeningHost) => Promise<void>;
}

export const IRightsFooterViewModelType: Token<IRightsFooterViewModel> = { description: 'IRightsFooterViewModel' };
