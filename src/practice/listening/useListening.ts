import { useEffect } from 'react';
import { useStorePart } from '@/base/Store';
import { type StudyCoordinates, useFreeStudyTimeReporter } from '@/practice/freeStudyTime';
import { cachedAudio, prefetchAudio } from '@/speech/sound';
import { useLeaving } from '@/speech/useLeaving';
import { Listening } from './Listening';
import { backgroundPlayer, ensureCourseListenPlayerReady, setCourseListenPlaybackHandlers } from './player';
import type { Recording } from './recordings';

/** Recordings on the app's one background player. `Listening` says what `beyond` is. */
export const createListening = (
  recordings: readonly Recording[],
  beyond?: ConstructorParameters<typeof Listening>[0]['beyond'],
) =>
  new Listening(
    {
      player: backgroundPlayer,
      ready: ensureCourseListenPlayerReady,
      cache: { cachedAudio, prefetchAudio },
      beyond,
    },
    recordings,
  );

/** Ends the sound with the page, gives it the lock screen's buttons, and counts the time as study. */
export function useListening(listening: Listening, title: string, coordinates: StudyCoordinates) {
  useEffect(() => {
    const giveBack = setCourseListenPlaybackHandlers({
      onRemotePlay: listening.play,
      onRemotePause: listening.pause,
      onRemoteNext: listening.next,
      onRemotePrevious: listening.previous,
    });
    const close = listening.open();
    return () => {
      close();
      giveBack();
    };
  }, [listening]);
  useLeaving(listening.pause);
  const isPlaying = useStorePart(listening, (view) => view.isPlaying);
  useFreeStudyTimeReporter('blindListen', isPlaying, title, coordinates, listening.subscribe);
}
