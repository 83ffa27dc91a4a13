import * as Application from 'expo-application';
import * as Device from 'expo-device';
import type { DeviceInfo } from './types';

export const device: DeviceInfo = {
  isDevice: Device.isDevice,
  brand: Device.brand,
  manufacturer: Device.manufacturer,
  model: Device.modelName,
  fingerprint: Device.osBuildFingerprint,
  systemVersion: Device.platformApiLevel ?? Device.osVersion,
  applicationId: Application.applicationId ?? '',
  applicationName: Application.applicationName ?? '',
  version: Application.nativeApplicationVersion ?? '',
  build: Application.nativeBuildVersion ?? '',
};
