import { openBrowser } from './browser';
import type { Links } from './types';

/** Pages of the development build, opened by hand: no link started the application there. */
const developmentPages = ['?host', '?gallery', '?platform', '?navigation', '?services'];

const readLaunchUrl = (): string | null => {
  const { href, pathname, search } = location;
  const linked = new URLSearchParams(search).get('url');
  if (linked) return linked;
  return pathname === '/' && (!search || developmentPages.includes(search)) ? null : href;
};

// Read at once, since the navigation soon writes its own address there.
const launchUrl = readLaunchUrl();

const handedOn = ['mailto:', 'tel:', 'sms:', 'viber:'];
const schemeOf = (url: string): string | undefined => /^[a-z][a-z0-9+.-]*:/i.exec(url)?.[0].toLowerCase();
const isPage = (url: string) => /^https?:$/.test(schemeOf(url) ?? '');
const isHandedOn = (url: string) => handedOn.includes(schemeOf(url) ?? '');

export const links: Links = {
  getLaunchUrl: async () => launchUrl,

  /** Any page of the same origin can send a link: `new BroadcastChannel('app-url').postMessage(address)`. */
  onUrl(listener) {
    const channel = new BroadcastChannel('app-url');
    channel.addEventListener('message', ({ data }) => {
      if (typeof data === 'string') listener(data);
    });
    return { remove: () => channel.close() };
  },

  async open(url) {
    if (isPage(url)) return openBrowser(url);
    if (!isHandedOn(url)) throw new Error(`The browser cannot open ${url}`);
    // The mail program, the telephone or a messenger takes it; the page stays.
    location.assign(url);
  },

  openSettings: () => Promise.reject(new Error('A browser has no settings for one application')),
};
