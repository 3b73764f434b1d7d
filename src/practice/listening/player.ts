import { backgroundPlayer } from '@/platform/backgroundPlayer';
import { device } from '@/platform/device';
import { ListeningPlayer } from './ListeningPlayer';

export type { Track as ListenTrackMeta } from '@/platform/backgroundPlayer.types';
export type { CourseListenPlaybackHandlers } from './ListeningPlayer';
export { backgroundPlayer };

export const {
  playbackService,
  setCourseListenPlaybackHandlers,
  ensureCourseListenPlayerReady,
  ensureAndroidNotificationPermissionForPlayback,
} = new ListeningPlayer(backgroundPlayer, device);
