import type { Token } from '../../Frame/Container/types';
import type { CookieSettings } from '../../Frame/Contracts/analytics';
import type { Observable } from '../../Frame/Observables/Observable';

export interface IGetCookieSettingsUseCase {
  execute(): Promise<Observable<CookieSettings>>;
}

export const IGetCookieSettingsUseCaseType: Token<IGetCookieSettingsUseCase> = {
  description: 'IGetCookieSettingsUseCase',
};

export interface ISetCookieSettingsUseCase {
  /** Settings that are not given stay as they are. */
  execute(settings: Partial<CookieSettings>): Promise<Observable<CookieSettings>>;
}

export const ISetCookieSettingsUseCaseType: Token<ISetCookieSettingsUseCase> = {
  description: 'ISetCookieSettingsUseCase',
};
