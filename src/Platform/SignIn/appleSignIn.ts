/*
 * Asks Apple for name and email, rejects an answer with another `state` than the one sent, and
 * turns the library's nulls into undefined fields.
 */
import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import type { AppleSignInOptions, SignInAnswer } from './types';

/** iOS knows the application by itself: client id and redirect address are for Android. */
export async function apple({ nonce, state }: AppleSignInOptions): Promise<SignInAnswer> {
  const requestedScopes = [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL];
  const answer = await signInAsync({ requestedScopes, nonce, state });
  if (answer.state !== state) throw new Error('The answer of Apple belongs to another sign-in');
  // Apple tells the name only at a person's first sign-in, so later answers come without it.
  return {
    idToken: answer.identityToken ?? undefined,
    code: answer.authorizationCode ?? undefined,
    firstName: answer.fullName?.givenName ?? undefined,
    lastName: answer.fullName?.familyName ?? undefined,
  };
}
