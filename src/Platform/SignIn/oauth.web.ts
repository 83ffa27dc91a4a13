import { toBase64Url } from '../toBase64Url';
import type { OAuthAnswer, OAuthOptions } from './types';

/** Where the provider of a sign-in sends its answer. */
export const oauthRedirect = (_applicationId: string): string => `${location.origin}/oauthredirect`;

const createSecret = () => toBase64Url(crypto.getRandomValues(new Uint8Array(32)));

/** A request with a proof of who asks (PKCE), and a `state` that tells the answer to it from any other. */
async function createRequest({ clientId, redirectUri, authorizationUrl }: OAuthOptions) {
  const codeVerifier = createSecret();
  const state = createSecret();
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(codeVerifier));
  const query = new URLSearchParams({
    client_id: clientId,
    redirect_uri: redirectUri,
    response_type: 'code',
    state,
    code_challenge: toBase64Url(new Uint8Array(digest)),
    code_challenge_method: 'S256',
  });
  return { url: `${authorizationUrl}?${query}`, state, codeVerifier };
}

function openWindow(url: string): Window {
  const [width, height] = [500, 650];
  const left = Math.max(0, screenX + (outerWidth - width) / 2);
  const top = Math.max(0, screenY + (outerHeight - height) / 2);
  const provider = window.open(url, '_blank', `width=${width},height=${height},left=${left},top=${top}`);
  if (!provider) throw new Error('The browser did not allow a new window');
  return provider;
}

/** What the provider has added to the return address, or nothing when the customer has closed its window. */
const hearFrom = (provider: Window): Promise<URLSearchParams | undefined> =>
  new Promise((resolve) => {
    const end = (answer?: URLSearchParams) => {
      removeEventListener('message', hear);
      clearInterval(watch);
      provider.close();
      resolve(answer);
    };
    const hear = ({ source, origin, data }: MessageEvent) => {
      if (source === provider && origin === location.origin) end(new URLSearchParams(String(data)));
    };
    addEventListener('message', hear);
    // No event tells that the customer has closed the provider's window.
    const watch = setInterval(() => provider.closed && end(), 1000);
  });

export async function prepareOAuth(options: OAuthOptions): Promise<() => Promise<OAuthAnswer>> {
  let request = await createRequest(options);
  return async () => {
    const { url, state, codeVerifier } = request;
    const answer = await hearFrom(openWindow(url));
    // Each sign-in has a proof of its own.
    request = await createRequest(options);
    const code = answer?.get('state') === state && answer.get('code');
    return code ? { type: 'success', code, codeVerifier } : { type: 'other' };
  };
}

/** Whether this is the window in which a provider comes back. */
export const isOAuthReturn = (): boolean =>
  !!globalThis.opener && location.origin + location.pathname === oauthRedirect('');

/**
 * The provider comes back in a second window, which this tells the first one. "success" means: this is that window, start
 * nothing in it, the first one closes it.
 */
export function completeOAuth(): { type: 'success' | 'failed' } {
  if (!isOAuthReturn()) return { type: 'failed' };
  (globalThis.opener as Window).postMessage(location.search, location.origin);
  return { type: 'success' };
}
