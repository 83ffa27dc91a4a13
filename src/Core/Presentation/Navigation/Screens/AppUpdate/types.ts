import type { Token } from '#/Core/Frame/Container/types';
import type { NewVersion } from '#/Core/Frame/Contracts/server';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface IGetAppUpdateUseCase {
  /** Null while the server's last answer has announced no newer application. */
  execute(): Observable<NewVersion | null>;
}

export const IGetAppUpdateUseCaseType: Token<IGetAppUpdateUseCase> = { description: 'IGetAppUpdateUseCase' };

export interface AppUpdateViewData {
  version: NewVersion | null;
  error: string;
}

export interface IAppUpdateScreenViewModel {
  readonly viewData: AppUpdateViewData;
  /** Opens the store's page. */
  readonly submit: () => void;
  readonly dismissError: () => void;
}

export const IAppUpdateScreenViewModelType: Token<IAppUpdateScreenViewModel> = {
  description: 'IAppUpdateScreenViewModel',
};
