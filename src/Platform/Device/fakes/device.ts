import type { DeviceInfo } from '../types';

const initial: DeviceInfo = {
  isDevice: true,
  brand: 'Test brand',
  manufacturer: 'Test maker',
  model: 'Test model',
  fingerprint: null,
  systemVersion: '18.0',
  applicationId: 'app.lumet.client',
  applicationName: 'Lumet',
  version: '1.0.0',
  build: '1',
};

/** Tests write its fields. */
export const device: DeviceInfo & { reset(): void } = {
  ...initial,
  reset: () => void Object.assign(device, initial),
};
