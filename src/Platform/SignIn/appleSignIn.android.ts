/*
 * Signs in with Apple on Android: hands the caller's options to the library, waits for the answer,
 * rejects one whose `state` differs and reduces the rest to a `SignInAnswer`.
 */
import { appleAuthAndroid } from '@invertase/react-native-apple-authentication';
import type { AppleSignInOptions, SignInAnswer } from './types';

export async function apple(options: AppleSignInOptions): Promise<SignInAnswer> {
  const { ResponseType, Scope } = appleAuthAndroid;
  appleAuthAndroid.configure({ ...options, responseType: ResponseType.ID_TOKEN, scope: Scope.ALL });
  const answer = await appleAuthAndroid.signIn();
  if (answer.state !== options.state) throw new Error('The answer of Apple belongs to another sign-in');
  return {
    idToken: answer.id_token,
    code: answer.code,
    firstName: answer.user?.name?.firstName,
    lastName: answer.user?.name?.lastName,
  };
}
