import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { AccessToken, LoginManager, Settings } from 'react-native-fbsdk-next';
import { apple } from './appleSignIn';
import type { SignIn } from './types';

const hasPlayServices = () => GoogleSignin.hasPlayServices().catch(() => false);

export const signIn: SignIn = {
  apple,

  /** Without `webClientId` Android gives no `idToken`. */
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
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
    if (isCancelled) return null;
    return { accessToken: (await AccessToken.getCurrentAccessToken())?.accessToken };
  },
};
