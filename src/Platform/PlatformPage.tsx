/*
 * Registers a root component that hands `ActionRows` a table of labels and functions. A function
 * may give a plain value, a promise or an element; `Follow` is such an element and stays
 * subscribed to a module while it is mounted. The picture rows share one file in the cache
 * directory, so storing comes before showing or removing it.
 */
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { ActionRows } from './ActionRows';
import { analytics } from './Device/analytics';
import { appState } from './Device/appState';
import { device } from './Device/device';
import * as environment from './Device/environment';
import { sendHostEvent } from './Device/hostEvents';
import { network } from './Device/network';
import { randomUUID } from './Device/uuid';
import { showAlert } from './Display/alert';
import { loadFonts } from './Display/fonts';
import { createIconSet } from './Display/iconSet';
import { hideSplash } from './Display/splash';
import { files } from './Files/files';
import { imagePicker } from './Files/imagePicker';
import { isPackaged } from './Files/packaged';
import { openBrowser } from './Links/browser';
import { copyText } from './Links/clipboard';
import { links } from './Links/links';
import { share } from './Links/share';
import { hmacSha256 } from './Payment/hmac';
import { views } from './platformPageViews';
import { onBackPress } from './Press/backButton';
import { keyValueStorage } from './Storage/keyValueStorage';
import { secureStore } from './Storage/secureStore';
import type { TextStore } from './Storage/types';
import type { Subscription } from './types';

// Tries every module of this folder by hand. The browser shows it at "/?platform" in development builds; for a phone
// let `index.ts` load this file in place of the application.

const picture = `${files.cacheDirectory}platform-page.png`;
// Any font will do: this folder does not know the application's own icons.
const iconFont = require('../../assets/fonts/Montserrat/Montserrat-Bold.otf');
const Icon = createIconSet({ star: 42 }, 'platform-page-icons', iconFont);

/** Shows each value that a module tells of, until the row is pressed again. */
const Follow = ({ listen }: { listen: (tell: (value: unknown) => void) => Subscription }) => {
  // Values are kept in the order of their arrival and never dropped, so a repeated event shows up
  // as a repeated entry.
  const [values, setValues] = useState<unknown[]>([]);
  // The cleanup removes the subscription on unmount and also when `listen` changes. A function
  // made anew in each render would therefore subscribe again after every value.
  useEffect(() => {
    // The updater form is needed: the effect does not run again after a value, so a captured
    // `values` would stay the empty list and each value would replace the one before.
    const subscription = listen((value) => setValues((before) => [...before, value]));
    return () => subscription.remove();
  }, [listen]);
  return <Text>{values.length ? JSON.stringify(values) : 'listening'}</Text>;
};

/**
 * Asks for both alerts in one go, without waiting for an answer to the first. The buttons of the
 * first only note their text and the button of the second settles the promise, so "Yes" and then
 * "Done" give ["Yes", "Done"].
 */
const answersOfTwoAlerts = () =>
  new Promise((resolve) => {
    const answers: string[] = [];
    const buttons = ['Yes', 'No'].map((text) => ({ text, onPress: () => answers.push(text) }));
    showAlert({ title: 'First', message: 'The second one waits.', buttons });
    const done = { text: 'Done', isWayOut: true, onPress: () => resolve([...answers, 'Done']) };
    showAlert({ title: 'Second', message: 'Escape leaves it too.', buttons: [done] });
  });

/**
 * `before` is what the last run wrote, so after a restart it tells whether the store kept its
 * text; `now` must be the time written a moment ago. Both stores are tried with the same key.
 */
const writeAndRead = async (store: TextStore) => {
  const before = await store.get('platform-page');
  await store.set('platform-page', new Date().toISOString());
  return { before, now: await store.get('platform-page') };
};

/**
 * The file is looked up only after the transfer has settled; if that rejects, the row fails
 * without a lookup.
 */
const storePicture = async () => {
  await files.createTransfer(`${environment.API_URL}/files/logo-colored.png`, picture).start();
  return files.info(picture);
};

const showPicture = async () => {
  // `displayUri` answers at once and cannot wait for anything, so the preparation has to be over
  // before it is called.
  await files.prepare();
  return <Image aria-label="Stored picture" source={{ uri: files.displayUri(picture) }} style={styles.picture} />;
};

/**
 * Made once for the module, so `Follow` gets the same function in every render and keeps its
 * subscription. A press of the back button carries no value, hence the fixed word.
 */
const listeners = {
  appState: (tell: (value: unknown) => void) => appState.onChange(tell),
  backButton: (tell: (value: unknown) => void) => onBackPress(() => tell('back')),
  links: (tell: (value: unknown) => void) => links.onUrl(tell),
  network: (tell: (value: unknown) => void) => network.onChange(tell),
};

/**
 * The entries are functions, so building the table starts none of the actions. The spread of
 * `views` comes last: a view with the same label would replace the row above.
 */
const rows: Record<string, () => unknown> = {
  'Two alerts': answersOfTwoAlerts,
  'Key-value storage': () => writeAndRead(keyValueStorage),
  'Secure store': () => writeAndRead(secureStore),
  'Store a picture': storePicture,
  'Show the stored picture': showPicture,
  'Remove the picture': () => files.remove(picture),
  'Packaged file': () => ({ iconFont, packaged: isPackaged(iconFont) }),
  Fonts: () => loadFonts({ montserrat: require('../../assets/fonts/Montserrat/Montserrat-Bold.otf') }),
  Icon: () => <Icon name="star" size={40} color="teal" />,
  'Launch link': () => links.getLaunchUrl(),
  'Links while running': () => <Follow listen={listeners.links} />,
  'Open a mail': () => links.open('mailto:hello@example.com'),
  Settings: () => links.openSettings(),
  Browser: () => openBrowser('https://example.com'),
  Network: () => network.get(),
  'Network changes': () => <Follow listen={listeners.network} />,
  'Application state': () => appState.current(),
  'Application state changes': () => <Follow listen={listeners.appState} />,
  'Back button': () => <Follow listen={listeners.backButton} />,
  Splash: hideSplash,
  Share: () => share({ url: 'https://example.com', title: 'Example', buttons: { copy: 'Copy', close: 'Close' } }),
  Clipboard: () => copyText('Copied by the platform page'),
  'Pick pictures': () => imagePicker.fromLibrary({ multiple: true }),
  'Take a picture': () => imagePicker.fromCamera(),
  // The later property overrides the one from the spread: a token that is present shows as "set"
  // and never in full, while an empty or missing one shows as it is.
  Environment: () => ({ ...environment, APPLICATION_TOKEN: environment.APPLICATION_TOKEN && 'set' }),
  Device: () => device,
  'Random identifier': randomUUID,
  // The spread makes an ordinary array, because the `map` of a typed array would turn the texts
  // back into numbers. The padding keeps two digits for each byte: 10 becomes "0a", not "a".
  Signature: () => [...hmacSha256('key', 'text')].map((byte) => byte.toString(16).padStart(2, '0')).join(''),
  'Host event': () => sendHostEvent({ event: 'test' }),
  Analytics: () => analytics.logEvent('test', {}),
  ...views,
};

registerRootComponent(() => (
  <ScrollView contentContainerStyle={styles.page}>
    <ActionRows rows={rows} />
  </ScrollView>
));

const styles = StyleSheet.create({
  page: { padding: 16, paddingTop: 64 },
  picture: { width: 120, height: 60, resizeMode: 'contain' },
});
