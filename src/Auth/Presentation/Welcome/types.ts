import type { Token } from '#/Core/Frame/Container/types';

export interface BackgroundViewData {
  /** Of the film behind the sign-in; empty without one. */
  video_url: string;
}

export interface IBackgroundViewModel {
  readonly viewData: BackgroundViewData;
}

export const IBackgroundViewModelType: Token<IBackgroundViewModel> = { description: 'IBackgroundViewModel' };
