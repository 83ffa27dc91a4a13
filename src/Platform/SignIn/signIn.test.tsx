/*
 * Checks that the second person on a device is signed in as themselves and not as the one before.
 * The mocked libraries keep the last person in `mockKept` until they are signed out, while
 * `mockDevice.person` is whoever holds the device now. Tokens are simply that person's name, so an
 * answer shows whose sign-in it was.
 */
import { Platform } from 'react-native';
import { signIn } from './signIn';
import type { SignInAnswer } from './types';

/** Both libraries remember who signed in last. */
const mockKept = { google: '', facebook: '' };
const mockDevice = { person: '' };

jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    configure: () => {},
    hasPlayServices: async () => true,
    signIn: async () => {
      // Assigns only when empty: without a `signOut` in between, 'ben' would get the token 'anna'.
      mockKept.google ||= mockDevice.person;
      return { type: 'success' };
    },
    signOut: async () => (mockKept.google = ''),
    getTokens: async () => ({ accessToken: mockKept.google }),
  },
}));
jest.mock('react-native-fbsdk-next', () => ({
  Settings: new Proxy({}, { get: () => () => {} }),
  LoginManager: {
    logInWithPermissions: async (_permissions: string[], tracking?: string) => {
      if (tracking !== 'limited') throw new Error('The owner of an iPhone may forbid to be tracked');
      // Thrown for 'ben' if `logOut` has not cleared 'anna' first.
      if (mockKept.facebook && mockKept.facebook !== mockDevice.person) throw new Error('Another user is logged in');
      mockKept.facebook = mockDevice.person;
      return {};
    },
    logOut: () => (mockKept.facebook = ''),
  },
  AuthenticationToken: { getAuthenticationTokenIOS: async () => ({ authenticationToken: mockKept.facebook }) },
  AccessToken: { getCurrentAccessToken: async () => ({ accessToken: mockKept.facebook }) },
}));

const google = () => signIn.google({ scopes: [] });
const facebook = () => signIn.facebook({ appId: '1', appName: 'Lumet' });

test.each<[string, typeof Platform.OS, () => Promise<SignInAnswer | null>, keyof SignInAnswer]>([
  ['Google', 'android', google, 'accessToken'],
  ['Facebook', 'android', facebook, 'accessToken'],
  ['Facebook', 'ios', facebook, 'idToken'],
])('%s on %s signs the next customer of the device in as themselves', async (_name, os, start, token) => {
  // The sign-in reads `Platform.OS` during the call, so this decides between `idToken` and
  // `accessToken`.
  jest.replaceProperty(Platform, 'OS', os);
  for (const person of ['anna', 'ben']) {
    mockDevice.person = person;
    await expect(start()).resolves.toEqual({ [token]: person });
  }
});
