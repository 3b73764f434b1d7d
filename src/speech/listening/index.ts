import { backgroundPlayer } from '@/platform/backgroundPlayer';
import { device } from '@/platform/device';
import { ListeningPlayer } from './ListeningPlayer';

export type { Track } from '@/platform/backgroundPlayer.types';
export type { RemoteHandlers } from './ListeningPlayer';
export { useShowZhSubtitle } from './useShowZhSubtitle';
export { ZhSubtitleSwitch } from './ZhSubtitleSwitch';
export { backgroundPlayer };

export const { playbackService, takeRemoteButtons, ensureReady } = new ListeningPlayer(
  backgroundPlayer,
  device,
);
