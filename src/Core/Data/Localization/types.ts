import type { Token } from '#/Core/Frame/Container/types';
import type { Language } from '#/Core/Frame/Contracts/configuration';
import type { Observable } from '#/Core/Frame/Observables/Observable';

/** A value of the application as view models follow it. */
export interface ValueState<T> {
  loading: boolean;
  error?: Error;
  data?: T;
}

export interface IGetLocaleUseCase {
  /** In the form "en_GB"; nothing when the business has set none. */
  execute(): Observable<string | undefined>;
}

export const IGetLocaleUseCaseType: Token<IGetLocaleUseCase> = { description: 'IGetLocaleUseCase' };

export interface IGetLanguageUseCase {
  /** The code of the chosen language; empty as long as none is. For one call on each instance. */
  execute(): Observable<ValueState<string>>;
}

export const IGetLanguageUseCaseType: Token<IGetLanguageUseCase> = { description: 'IGetLanguageUseCase' };

export interface IGetLanguagesUseCase {
  /** The languages that the business offers. For one call on each instance. */
  execute(): Observable<ValueState<Language[]>>;
}

export const IGetLanguagesUseCaseType: Token<IGetLanguagesUseCase> = { description: 'IGetLanguagesUseCase' };

export interface ISetLanguageUseCase {
  /** Completes when all texts have come in the new language. After a failure the old one stays. */
  execute(code: string): Promise<Observable<string>>;
}

export const ISetLanguageUseCaseType: Token<ISetLanguageUseCase> = { description: 'ISetLanguageUseCase' };
