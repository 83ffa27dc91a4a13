import 'react-native-gesture-handler/jestSetup';
import * as library from '@testing-library/react-native/pure';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { findBareText } from './bareText';

// As in the application the core comes first. Its date operations go onto the real `Date`, from which every fake one
// takes them over: a test may switch between the two.
jest.useRealTimers();
require('#/Core');
// Bound views would start the core otherwise, with all its requests.
const { Application } =
  require('#/Core/Frame/Application/Application') as typeof import('#/Core/Frame/Application/Application');
Application.updatePayload('application', { disable_auto_init: true });
jest.useFakeTimers();

// eslint-disable-next-line typescript/no-require-imports -- a plain import would be evaluated before the set-up above
require('react-native-reanimated').setUpTests();

// React Native's own stand-in has a function there, so that whatever waits for the application would wait for ever.
jest.requireActual<{ AppState: { currentState: string } }>('react-native').AppState.currentState = 'active';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@stripe/stripe-react-native', () => ({
  ...jest.requireActual<object>('@stripe/stripe-react-native/jest/mock'),
  // The library's own stand-in draws a bare text.
  CardField: 'CardField',
}));
// Its own tests take this one. The gesture handler asks for threads that are absent here.
jest.mock('react-native-worklets', () => jest.requireActual<object>('react-native-worklets/lib/module/mock'));
// The library's native half is absent here, and every identifier would be nothing.
jest.mock('expo-crypto', () => jest.requireActual('node:crypto'));
// The library's own stand-in answers with a notification without contents.
jest.mock('expo-notifications', () => {
  const listen = () => ({ remove: () => {} });
  return {
    setNotificationHandler: () => {},
    getLastNotificationResponse: () => null,
    getPermissionsAsync: async () => ({ granted: true }),
    addPushTokenListener: listen,
    addNotificationReceivedListener: listen,
    addNotificationResponseReceivedListener: listen,
  };
});
// These look for their native half as soon as they are imported.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('expo-video', () => ({ VideoView: 'VideoView', createVideoPlayer: jest.fn() }));
jest.mock('react-native-audio-api', () => ({ PlaybackNotificationManager: {} }));
jest.mock('@react-native-google-signin/google-signin', () => ({ GoogleSignin: {} }));
jest.mock('react-native-fbsdk-next', () => ({ Settings: {}, LoginManager: {}, AccessToken: {} }));

// `{rows.length && <Rows />}` draws a bare 0. A phone crashes on it; neither the compiler nor the browser minds.
// The library is taken from "pure" because its other entry would clear the screen before this check sees it.
afterEach(() => {
  let drawn: ReactTestRendererJSON | ReactTestRendererJSON[] | null;
  try {
    drawn = library.screen.toJSON();
  } catch {
    return; // Nothing was rendered.
  }
  const text = findBareText(drawn);
  if (text !== undefined) throw new Error(`The text "${text}" stands outside of a Text: a phone crashes on it.`);
});
