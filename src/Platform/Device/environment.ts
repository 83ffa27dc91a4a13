import { expo } from '../../../app.json';

// Expo writes these in while it builds, so each must stand here by its full name.

/** The business server. A web build without one asks the server that it came from. */
export const API_URL: string = process.env.EXPO_PUBLIC_API_URL || globalThis.location?.origin || '';
export const APPLICATION_TOKEN: string = process.env.EXPO_PUBLIC_APPLICATION_TOKEN ?? '';
/** The service that makes short links for sharing, which speaks as the former Firebase Dynamic Links. None: plain links. */
export const SHORT_LINKS_URL: string = process.env.EXPO_PUBLIC_SHORT_LINKS_URL ?? '';
/** The website of the company that makes the application, for businesses that name no other. */
export const MAKER_URL: string = process.env.EXPO_PUBLIC_MAKER_URL || 'https://halvern.example';
/**
 * The script with which GoCardless takes payments. The local server plays it for the browser's development builds. Web
 * releases have none: it needs cookies and requests, which a frame has with an origin alone. On the application's own it could
 * read the session, and there is no other one to load it from.
 */
export const GOCARDLESS_URL: string =
  process.env.EXPO_OS !== 'web'
    ? 'https://pay.gocardless.com/billing/static/dropin/v2/initialise.js'
    : __DEV__
      ? `${API_URL}/provider/gocardless/dropin`
      : '';
export const ENVIRONMENT: string = process.env.EXPO_PUBLIC_ENVIRONMENT ?? '';
export const VERSION: string = expo.version;
