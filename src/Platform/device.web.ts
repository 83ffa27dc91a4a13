import * as Device from 'expo-device';
import { expo } from '../../app.json';
import type { DeviceInfo } from './types';

/** The browser knows nothing of the application, yet return addresses are made of its identifier. */
export const device: DeviceInfo = {
  isDevice: true,
  brand: Device.brand,
  manufacturer: Device.manufacturer,
  // Computers have no model: the server then at least learns what kind of machine it is.
  model: Device.modelName ?? Device.osName,
  fingerprint: null,
  systemVersion: Device.osVersion,
  applicationId: expo.scheme,
  applicationName: expo.name,
  version: expo.version,
  build: '',
};
