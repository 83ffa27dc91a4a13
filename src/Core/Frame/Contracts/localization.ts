import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';
import type { Language } from './configuration';

/** The texts of one component by text key. Every view has an English default for each key that it reads. */
export type LocalizationTexts = Record<string, any>;

export interface ImportTexts {
  camera: string;
  gallery: string;
  cancel: string;
  description: string;
}

export interface ILocalizationRepository {
  getComponentLocalization(module: string, component: string): Observable<LocalizationTexts>;
  getErrorPopUpLocalization(): LocalizationTexts & { title: string };
  getImportLocalization(): ImportTexts;
  /** The language that the host gave with the start parameters. */
  getDefaultLanguage(): Observable<string | undefined>;
  getStorageLanguage(): Promise<string>;
  getLanguages(): Observable<Language[]>;
  getLanguage(): Observable<string>;
  getLocale(): Observable<string | undefined>;
  getCountryCode(): Observable<string | undefined>;
  setLanguage(code: string): Observable<string>;
}

export const ILocalizationRepositoryType: Token<ILocalizationRepository> = { description: 'ILocalizationRepository' };

export interface IGetLocalizationUseCase {
  execute(module: string, component: string): Observable<LocalizationTexts>;
}

export const IGetLocalizationUseCaseType: Token<IGetLocalizationUseCase> = { description: 'IGetLocalizationUseCase' };
