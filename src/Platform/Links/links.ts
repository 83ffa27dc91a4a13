import { Linking } from 'react-native';
import type { Links } from './types';

export const links: Links = {
  getLaunchUrl: async () => (await Linking.getInitialURL()) ?? null,
  onUrl: (listener) => Linking.addEventListener('url', ({ url }) => listener(url)),
  async open(url) {
    await Linking.openURL(url);
  },
  openSettings: () => Linking.openSettings(),
};
