import { getFileUrl } from '@/base/files';
import { sayNoSound } from '@/speech/sound';
import type { ActivityVisit } from '../activity/ActivityVisit';

/**
 * A recording of the file storage as a sound to play: its time counts as listening, and the pupil hears of it when it
 * doesn't load.
 */
export const modelSound = <Definition>(
  { time }: Pick<ActivityVisit<Definition>, 'time'>,
  path: string,
  onEnd?: (finished: boolean) => void,
  onFail?: () => void,
) => ({
  url: getFileUrl(path),
  counter: time.listen,
  onEnd,
  onLoadError() {
    sayNoSound();
    onFail?.();
  },
});
