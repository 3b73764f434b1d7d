// biome-ignore lint/correctness/useReactNativePlatformComponents: it is asked only on Android, a few lines below
import { PermissionsAndroid, Platform } from 'react-native';
import type { BackgroundPlayer } from './backgroundPlayer.types';
import { createBackgroundPlayer } from './createBackgroundPlayer';

const NOTIFICATIONS = 'android.permission.POST_NOTIFICATIONS';

export const backgroundPlayer: BackgroundPlayer = createBackgroundPlayer(
  async () => new (await import('./trackPlayer')).SystemTrackPlayer(),
  {
    hasNotificationPermission: async () =>
      Platform.OS !== 'android' || PermissionsAndroid.check(NOTIFICATIONS),
    requestNotificationPermission: async () =>
      Platform.OS !== 'android' || (await PermissionsAndroid.request(NOTIFICATIONS)) === 'granted',
  },
);
