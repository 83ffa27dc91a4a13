import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { Platform } from 'react-native';
import { AccessToken, AuthenticationToken, LoginManager, Settings } from 'react-native-fbsdk-next';
import { apple } from './appleSignIn';
import type { SignIn } from './types';

const hasPlayServices = () => GoogleSignin.hasPlayServices().catch(() => false);

export const signIn: SignIn = {
  apple,

  /** The `idToken` is made out to `webClientId`. Without one Android gives none. */
  async google(options) {
    GoogleSignin.configure(options);
    if (!(await hasPlayServices())) throw new Error('No Google Play Services!');
    // Android would sign the next person in as the last one, without a question.
    await GoogleSignin.signOut();
    const { type } = await GoogleSignin.signIn();
    if (type === 'cancelled') throw new Error('The user canceled the sign-in');
    return GoogleSignin.getTokens();
  },

  async facebook({ appId, appName }) {
    Settings.setAppID(appId);
    Settings.setAppName(appName);
    Settings.setGraphAPIVersion('v2.7');
    Settings.setAutoLogAppEventsEnabled(true);
    Settings.initializeSDK();
    // It refuses a customer who is not the last one.
    LoginManager.logOut();
    // Of iPhones that may not track their owner Facebook accepts no access token. Android knows no limited login, and
    // takes it for the usual one.
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email'], 'limited');
    if (isCancelled) return null;
    if (Platform.OS === 'ios') {
      return { idToken: (await AuthenticationToken.getAuthenticationTokenIOS())?.authenticationToken };
    }
    return { accessToken: (await AccessToken.getCurrentAccessToken())?.accessToken };
  },
};
