import type { Token } from '#/Core/Frame/Container/types';
import type { CookieSettings } from '#/Core/Frame/Contracts/analytics';
import type { Observable } from '#/Core/Frame/Observables/Observable';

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
