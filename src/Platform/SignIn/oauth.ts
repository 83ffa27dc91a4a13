import { AuthRequest } from 'expo-auth-session';
import type { OAuthAnswer, OAuthOptions } from './types';

/** Where the provider of a sign-in sends its answer. */
export const oauthRedirect = (applicationId: string): string => `${applicationId}://oauthredirect`;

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

/** Only a browser has a second window. */
export const completeOAuth = (): { type: 'success' | 'failed' } => ({ type: 'failed' });
