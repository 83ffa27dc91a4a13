import type { ShareContent } from '#/Core/Data/ShareLinks/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { ShareOption } from '#/Core/Frame/Contracts/configuration';

/** What share targets are told besides the text. */
export type ShareTexts = Omit<ShareContent, 'text'>;

export interface IShareViewModel {
  readonly viewData: { options: ShareOption[] };
  /** Completes when the system's share sheet is closed, whatever the customer chose. */
  readonly share: (text: string, options?: ShareTexts) => Promise<ShareOption>;
  /** Carries out what is left to do for an option, and completes with it. */
  readonly onPress: (text: string, option: ShareOption) => Promise<ShareOption>;
}

export const IShareViewModelType: Token<IShareViewModel> = { description: 'IShareViewModel' };

export interface IShareScreenViewModel {
  readonly viewData: { error: string };
  /** Closes the screen: the caller that opened it gets the option. */
  readonly submit: (option: ShareOption) => void;
  /** Closes the screen without an option, unless one was submitted. */
  readonly dismiss: () => void;
  readonly onError: (message: string) => void;
  readonly dismissError: () => void;
}

export const IShareScreenViewModelType: Token<IShareScreenViewModel> = { description: 'IShareScreenViewModel' };
