import type { Token } from '#/Core/Frame/Container/types';
import type { ShareLinkRequest, ShareLinkResult } from '#/Core/Frame/Contracts/application';
import type { ShareOption } from '#/Core/Frame/Contracts/configuration';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface ICreateShareLinkUseCase {
  execute(request: ShareLinkRequest): Promise<ShareLinkResult>;
}

export const ICreateShareLinkUseCaseType: Token<ICreateShareLinkUseCase> = { description: 'ICreateShareLinkUseCase' };

export interface ShareContent {
  /** The text or link to share. */
  text: string;
  title?: string;
  /** For mails. */
  subject?: string;
}

export interface IShareUseCase {
  /** Completes when the system's share sheet is closed, whatever the customer chose. */
  execute(content: ShareContent): Promise<ShareOption>;
}

export const IShareUseCaseType: Token<IShareUseCase> = { description: 'IShareUseCase' };

export interface IGetShareOptionsUseCase {
  execute(): Observable<ShareOption[]>;
}

export const IGetShareOptionsUseCaseType: Token<IGetShareOptionsUseCase> = { description: 'IGetShareOptionsUseCase' };

export interface ICopyToClipboardUseCase {
  /** Tells the customer in a toast whether it worked, and completes with the text in any case. */
  execute(text: string): Promise<string>;
}

export const ICopyToClipboardUseCaseType: Token<ICopyToClipboardUseCase> = { description: 'ICopyToClipboardUseCase' };
