import { signIn } from './signIn';

/** Both libraries remember who signed in last. */
const mockKept = { google: '', facebook: '' };
const mockDevice = { person: '' };

jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    configure: () => {},
    hasPlayServices: async () => true,
    signIn: async () => {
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
    logInWithPermissions: async () => {
      if (mockKept.facebook && mockKept.facebook !== mockDevice.person) throw new Error('Another user is logged in');
      mockKept.facebook = mockDevice.person;
      return {};
    },
    logOut: () => (mockKept.facebook = ''),
  },
  AccessToken: { getCurrentAccessToken: async () => ({ accessToken: mockKept.facebook }) },
}));

test.each([
  ['Google', () => signIn.google({ scopes: [] })],
  ['Facebook', () => signIn.facebook({ appId: '1', appName: 'Lumet' })],
])('%s signs the next customer of the device in as themselves', async (_name, start) => {
  for (const person of ['anna', 'ben']) {
    mockDevice.person = person;
    await expect(start()).resolves.toMatchObject({ accessToken: person });
  }
});
