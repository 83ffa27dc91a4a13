import { device } from '#/Platform/Device/device';
import type { DeviceInfo } from '#/Platform/Device/types';

const EMULATOR_BRANDS = ['generic', 'google_sdk', 'Emulator', 'Android SDK built for x86'];

/** Emulators name themselves in what the build tells about its maker. */
export const isEmulator = ({
  fingerprint,
  brand,
  manufacturer,
}: Pick<DeviceInfo, 'fingerprint' | 'brand' | 'manufacturer'>): boolean =>
  /^(generic|unknown)/.test(fingerprint ?? '') ||
  EMULATOR_BRANDS.some((name) => brand?.includes(name)) ||
  !!manufacturer?.includes('Genymotion');

/** The phone as the server knows it. */
export const Device = {
  /** False on an emulator, which gets no push notifications. */
  isDevice: !isEmulator(device),
  modelName: device.model ?? '',
  /** On Android the API level. */
  version: device.systemVersion ?? '',
};
