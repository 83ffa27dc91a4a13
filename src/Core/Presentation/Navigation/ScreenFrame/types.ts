import type { Token } from '../../../Frame/Container/types';
import type { ComponentScheme } from '../../../Data/Theme/types';

export interface BaseScreenViewData {
  document_title: string;
  /** Whether the content goes on below the header. */
  transparent_header: boolean;
}

export interface IBaseScreenViewModel {
  readonly viewData: BaseScreenViewData;
  /** Tells analytics which screen is shown. */
  submitScreenEvent(screen: { title?: string }): Promise<void>;
  /** The default scheme unless both names are given. */
  getColorScheme(moduleName?: string, componentName?: string): ComponentScheme;
  /** Tells the host that the customer has left the module. */
  didDismiss(moduleName?: string): void;
}

export const IBaseScreenViewModelType: Token<IBaseScreenViewModel> = { description: 'IBaseScreenViewModel' };

/** The core's own; other modules have root view models and tokens of theirs. */
export interface IRootScreenViewModel {
  readonly viewData: object;
}

export const IRootScreenViewModelType: Token<IRootScreenViewModel> = { description: 'IRootScreenViewModel' };
