/*
 * Each sign-in rejects with an error that names its provider, whatever its options.
 */
import type { SignIn } from './types';

const missing = (provider: string) => async (): Promise<never> => {
  throw new Error(`Sign-in with ${provider} is not available in the browser.`);
};

export const signIn: SignIn = {
  google: missing('Google'),
  facebook: missing('Facebook'),
  apple: missing('Apple'),
};
