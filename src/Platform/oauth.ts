import { AuthRequest } from 'expo-auth-session';
import { maybeCompleteAuthSession } from 'expo-web-browser';
import type { OAuthAnswer, OAuthOptions } from './types';

export { oauthRedirect } from './oauthRedirect';

/**
 * Prepares a sign-in with a code and a proof of who asked for it (PKCE). The answer starts it, and belongs directly
 * into the press: browsers refuse a window that opens later.
 */
export async function prepareOAuth(options: OAuthOptions): Promise<() => Promise<OAuthAnswer>> {
  const { clientId, redirectUri, authorizationUrl } = options;
  const provider = { authorizationEndpoint: authorizationUrl };
  const prepare = async () => {
    const request = new AuthRequest({ clientId, redirectUri });
    await request.makeAuthUrlAsync(provider);
    return request;
  };
  let request = await prepare();
  return async () => {
    const { codeVerifier = '' } = request;
    const answer = await request.promptAsync(provider);
    // Each sign-in has a proof of its own.
    request = await prepare();
    const code = answer.type === 'success' && answer.params.code;
    return code ? { type: 'success', code, codeVerifier } : { type: 'other' };
  };
}

/**
 * The provider comes back in a second window of the browser, which this tells the first one and which then closes.
 * "success" means: this is that window, start nothing in it.
 */
export const completeOAuth = (): { type: 'success' | 'failed' } =>
  // Each start comes by here, so the library is loaded only where there is a first window.
  globalThis.opener ? maybeCompleteAuthSession() : { type: 'failed' };
