import { useEffect, useState } from 'react';
import type { TextbookContent, TextbookElement } from '@/base/records';
import { useStorePart } from '@/base/Store';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import { useFreeStudyTimeReporter } from '@/practice/freeStudyTime';
import {
  backgroundPlayer,
  ensureCourseListenPlayerReady,
  setCourseListenPlaybackHandlers,
} from '@/speech/listening';
import { useLeaving } from '@/speech/useLeaving';
import { Listening } from './Listening';
import { readRecording } from './track';

/** Plays the passage as long as its page is open, and counts the time as study. */
export function useListening(visit: ActivityVisit, content: TextbookContent, sentences: TextbookElement[]) {
  const [listening] = useState(
    () =>
      new Listening({
        ...readRecording(content, sentences),
        player: backgroundPlayer,
        ready: ensureCourseListenPlayerReady,
      }),
  );
  useEffect(() => {
    const giveBack = setCourseListenPlaybackHandlers({
      onRemotePlay: listening.play,
      onRemotePause: listening.pause,
    });
    const close = listening.open();
    return () => {
      close();
      giveBack();
    };
  }, [listening]);
  useLeaving(listening.pause);
  const isPlaying = useStorePart(listening, (view) => view.isPlaying);
  useFreeStudyTimeReporter('blindListen', isPlaying, '听力跟读-听', visit.coordinates);
  return listening;
}
