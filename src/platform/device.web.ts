import type { Device } from './device.types';

// Read once: the address of the page changes while the app runs.
const address = new URLSearchParams(window.location.search);
const os = address.get('platform') === 'ios' ? 'ios' : 'android';

/** A browser presents itself as an Android phone, or as "?platform=ios" and "?model=…" of its address say. */
export const device: Device = {
  os,
  modelId: address.get('model') ?? (os === 'ios' ? 'iPhone17,1' : 'Browser'),
  isTablet: Math.min(window.innerWidth, window.innerHeight) >= 600,
  versionName: '1.0.0',
  buildNumber: '1',
  installerPackage: () => null,
  apiLevel: os === 'ios' ? 0 : 36,
  iosVersion: os === 'ios' ? 18 : 0,
};
