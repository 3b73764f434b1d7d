import type { Device } from '../device.types';

/** An Android phone; a test changes what it needs before it loads what reads it. */
export const device: Device = {
  os: 'android',
  modelId: 'Scripted',
  isTablet: false,
  versionName: '1.0.0',
  buildNumber: '1',
  installerPackage: () => null,
  apiLevel: 36,
  iosVersion: 0,
};
