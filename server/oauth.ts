import { createHash, randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { html } from 'hono/html';
import type { SocialCredentials } from '#/Auth/Data/types';
import { isReturnAddress } from '#/Core/Frame/Helpers/isReturnAddress';
import type { Studio } from './studio';

/** Who has an account with the provider. */
const OLGA = 'olga@lumet.test';

/** What the provider knows of a sign-in until the studio asks for it. */
export interface IssuedCode {
  email: string;
  redirectUri: string;
  challenge: string;
}

/** The sign-in page of a provider that the studio works with. */
export function oauth(studio: Studio): Hono {
  return new Hono().get('/authorize', (c) => {
    const { client_id, redirect_uri = '', code_challenge: challenge, state = '', answer } = c.req.query();
    const isKnown = studio.records.provider.some(({ data }) => data?.client_id && data.client_id === client_id);
    if (!isKnown || !isReturnAddress(redirect_uri) || !challenge || c.req.query('code_challenge_method') !== 'S256') {
      return c.text('This application is not registered with Lumet ID.', 400);
    }
    if (!answer) {
      const link = (value: string) => `?${new URLSearchParams({ ...c.req.query(), answer: value })}`;
      return c.html(
        html`<!doctype html>
          <html lang="en">
            <meta name="viewport" content="width=device-width" />
            <title>Lumet ID</title>
            <h1>Lumet ID</h1>
            <p><a href="${link('olga')}">Continue as Olga</a></p>
            <p><a href="${link('cancel')}">Cancel</a></p>
          </html>`,
      );
    }
    const result = new URLSearchParams({ state });
    if (answer === 'olga') {
      const code = randomUUID();
      studio.codes.set(code, { email: OLGA, redirectUri: redirect_uri, challenge });
      result.set('code', code);
    } else result.set('error', 'access_denied');
    return c.redirect(`${redirect_uri}?${result}`);
  });
}

/** The studio's question to the provider: whose code this is. It answers once, to the one who has asked for the code. */
export function redeemCode({ codes }: Studio, credentials: SocialCredentials): string | undefined {
  const { oauth_id = '', redirect_uri, code_verifier = '' } = credentials;
  const issued = codes.get(oauth_id);
  codes.delete(oauth_id);
  const challenge = createHash('sha256').update(code_verifier).digest('base64url');
  return issued?.challenge === challenge && issued.redirectUri === redirect_uri ? issued.email : undefined;
}
