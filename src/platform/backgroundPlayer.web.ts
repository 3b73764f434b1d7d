import type { BackgroundPlayer } from './backgroundPlayer.types';
import { createBackgroundPlayer } from './createBackgroundPlayer';

export const backgroundPlayer: BackgroundPlayer = createBackgroundPlayer(
  async () => new (await import('./trackPlayer')).SystemTrackPlayer(),
  { hasNotificationPermission: async () => true, requestNotificationPermission: async () => true },
);
