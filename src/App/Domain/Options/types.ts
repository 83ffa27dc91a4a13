import type { AutomatedInfo, MenuOption } from '#/App/Data/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { Language } from '#/Core/Frame/Contracts/configuration';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// What the "More" list shows besides the studio's own pages.

export interface IGetLoginOptionUseCase {
  /** Signs out a customer who is signed in, and lets all others sign in. The same on every call. */
  execute(): Observable<MenuOption>;
}

export const IGetLoginOptionUseCaseType: Token<IGetLoginOptionUseCase> = { description: 'IGetLoginOptionUseCase' };

export interface IGetAutomatedInfoUseCase {
  execute(): AutomatedInfo;
}

export const IGetAutomatedInfoUseCaseType: Token<IGetAutomatedInfoUseCase> = {
  description: 'IGetAutomatedInfoUseCase',
};

export interface IGetBuildInformationOptionUseCase {
  execute(): Observable<MenuOption>;
}

export const IGetBuildInformationOptionUseCaseType: Token<IGetBuildInformationOptionUseCase> = {
  description: 'IGetBuildInformationOptionUseCase',
};

export interface ApplicationVersion {
  version: string;
  build: string;
}

export interface IGetApplicationVersionUseCase {
  execute(): ApplicationVersion;
}

export const IGetApplicationVersionUseCaseType: Token<IGetApplicationVersionUseCase> = {
  description: 'IGetApplicationVersionUseCase',
};

export interface LanguageOption {
  title: string;
  options: Language[];
  /** The one in use. */
  selected_option?: Language;
}

export interface IGetLanguageOptionUseCase {
  /** Null where there is nothing to choose. The same on every call. */
  execute(): Observable<LanguageOption | null>;
}

export const IGetLanguageOptionUseCaseType: Token<IGetLanguageOptionUseCase> = {
  description: 'IGetLanguageOptionUseCase',
};

export interface ISelectLanguageUseCase {
  /** Completes once texts and menus have come in the new language. */
  execute(language: Language): Promise<Language>;
}

export const ISelectLanguageUseCaseType: Token<ISelectLanguageUseCase> = { description: 'ISelectLanguageUseCase' };
