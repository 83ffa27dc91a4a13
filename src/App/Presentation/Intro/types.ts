import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface IntroViewData extends LoadingViewData {
  /** As it was when the screen opened. */
  uri: string;
  /** In seconds. */
  duration: number;
}

export interface IIntroScreenViewModel {
  readonly viewData: IntroViewData;
  /** Both lead to the next step of the start. */
  readonly close: () => Promise<void>;
  readonly getStarted: () => Promise<void>;
}

export const IIntroScreenViewModelType: Token<IIntroScreenViewModel> = { description: 'IIntroScreenViewModel' };
