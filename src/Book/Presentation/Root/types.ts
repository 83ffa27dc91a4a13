import type { Token } from '#/Core/Frame/Container/types';

export interface RootScreenViewData {
  /** While the screen that the host has asked for opens. */
  loading: boolean;
  error: string;
}

export interface IRootScreenViewModel {
  readonly viewData: RootScreenViewData;
  readonly dismissError: () => void;
}

export const IRootScreenViewModelType: Token<IRootScreenViewModel> = { description: 'IRootScreenViewModel' };
