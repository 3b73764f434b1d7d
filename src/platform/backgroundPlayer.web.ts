import type { BackgroundPlayer } from './backgroundPlayer.types';
import { trackQueue } from './trackQueue';

export const backgroundPlayer: BackgroundPlayer = trackQueue(
  async () => new (await import('./trackPlayer')).SystemTrackPlayer(),
  { hasNotificationPermission: async () => true, requestNotificationPermission: async () => true },
);
