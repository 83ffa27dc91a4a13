import type { Token } from '#/Core/Frame/Container/types';
import type { ImportedAsset, PopUpParams, Toast } from '#/Core/Frame/Contracts/navigation';
import type { PickOptions } from '#/Platform/Files/types';

export interface ImportOptions extends PickOptions {
  title?: string;
  description?: string;
}

export interface IImportUseCase {
  /** Photos of the camera or the library, as the user chooses; none when the user cancels. */
  execute(options?: ImportOptions): Promise<ImportedAsset[]>;
}

export const IImportUseCaseType: Token<IImportUseCase> = { description: 'IImportUseCase' };

/** All of these answer with the name of a route: the current one, if nothing else is said. */
export interface IShowErrorUseCase {
  execute(popUp: PopUpParams): Promise<string>;
}

export const IShowErrorUseCaseType: Token<IShowErrorUseCase> = { description: 'IShowErrorUseCase' };

export interface IHideErrorUseCase {
  execute(): string;
}

export const IHideErrorUseCaseType: Token<IHideErrorUseCase> = { description: 'IHideErrorUseCase' };

export interface IShowPopUpUseCase {
  execute(popUp: PopUpParams): Promise<string>;
}

export const IShowPopUpUseCaseType: Token<IShowPopUpUseCase> = { description: 'IShowPopUpUseCase' };

export interface IHidePopUpUseCase {
  execute(): string;
}

export const IHidePopUpUseCaseType: Token<IHidePopUpUseCase> = { description: 'IHidePopUpUseCase' };

export interface IShowLoadingUseCase {
  /** Resolves with "loading". */
  execute(): Promise<string>;
}

export const IShowLoadingUseCaseType: Token<IShowLoadingUseCase> = { description: 'IShowLoadingUseCase' };

export interface IHideLoadingUseCase {
  execute(): string;
}

export const IHideLoadingUseCaseType: Token<IHideLoadingUseCase> = { description: 'IHideLoadingUseCase' };

export interface IShowToastUseCase {
  /** Resolves with "toast". */
  execute(toast: Toast): Promise<string>;
}

export const IShowToastUseCaseType: Token<IShowToastUseCase> = { description: 'IShowToastUseCase' };
