import { expo } from '../../../app.json';
import { readUserAgent } from './readUserAgent';
import type { DeviceInfo } from './types';

/** The browser knows nothing of the application, yet return addresses are made of its identifier. */
export const device: DeviceInfo = {
  ...readUserAgent(navigator.userAgent),
  isDevice: true,
  brand: null,
  manufacturer: null,
  fingerprint: null,
  applicationId: expo.scheme,
  applicationName: expo.name,
  version: expo.version,
  build: '',
};
