import type { OAuthAnswer, OAuthOptions } from '../types';

const initial: OAuthAnswer = { type: 'success', code: 'test-code', codeVerifier: 'test-verifier' };

/** `answer` is how the next sign-in ends; `prepared` tells with which options it was made ready. */
export const provider: { answer: OAuthAnswer; prepared: OAuthOptions[] } = { answer: initial, prepared: [] };

export const prepareOAuth = async (options: OAuthOptions): Promise<() => Promise<OAuthAnswer>> => {
  provider.prepared.push(options);
  return async () => provider.answer;
};

export const completeOAuth = (): { type: 'success' | 'failed' } => ({ type: 'failed' });

export const oauthRedirect = (applicationId: string): string => `${applicationId}://oauthredirect`;

export const reset = (): void => void Object.assign(provider, { answer: initial, prepared: [] });
