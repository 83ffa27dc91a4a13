import type { Token } from '#/Core/Frame/Container/types';

export interface RootScreenViewData {
  loading: boolean;
  /** Why the application could not start; empty when it could. */
  error: string;
}

export interface IRootScreenViewModel {
  readonly viewData: RootScreenViewData;
  readonly onDismissError: () => void;
}

/** The core and other modules have root view models of their own under this name. */
export const IRootScreenViewModelType: Token<IRootScreenViewModel> = { description: 'IRootScreenViewModel' };
