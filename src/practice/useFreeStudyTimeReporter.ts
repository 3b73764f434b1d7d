import { useEffect } from 'react';
import { studentId } from '@/net/models';
import { unsent } from '@/net/unsent';
import { appState } from '@/platform/appState';
import { reportLeaveTime, type StudyCoordinates } from './freeStudyTime';

/** A sound that goes on with the screen off. */
interface Sounding {
  subscribe(onSign: () => void): () => void;
  isSounding(): boolean;
}

/** Seconds. */
const POST_EVERY = 60;
/** Milliseconds between two signs of life: where it is longer, the phone slept. */
const LONGEST_GAP = 5000;

/**
 * Counts the seconds while `active` is on and reports them every minute, when it goes off, when what they belong to changes,
 * when the app goes out of sight, and when the page closes.
 *
 * With a `sound` only what is heard counts. Android stops the app's timers when the screen goes off, so the sound itself
 * gives a sign every few seconds as long as it plays, and whenever it falls silent.
 */
export function useFreeStudyTimeReporter(
  action: string,
  active: boolean,
  title = '',
  { sourceTab, upId, planEncode, sourceTbuId, sourceTbcId }: StudyCoordinates = {},
  sound?: Sounding,
) {
  useEffect(() => {
    // The end of the session closes the page when nobody is signed in any more.
    const usId = studentId();
    if (!active || !usId) return;
    let [ms, since, isOn] = [0, 0, false];
    const report = () => {
      const coord = { sourceTab, upId, planEncode, sourceTbuId, sourceTbcId };
      reportLeaveTime(unsent, { usId, action, title, studyTime: Math.round(ms / 1000), coord });
      ms = 0;
    };
    const count = () => {
      const now = Date.now();
      if (isOn) ms += Math.min(Math.max(now - since, 0), LONGEST_GAP);
      since = now;
      isOn = sound?.isSounding() ?? true;
      if (ms >= POST_EVERY * 1000) report();
    };
    count();
    const timer = setInterval(count, 1000);
    const forget = sound?.subscribe(count);
    const reportRest = () => {
      count();
      report();
    };
    // The phone may end an app that is out of sight, and no page closes then.
    const stopWatching = appState.onPhase((phase) => phase === 'background' && reportRest());
    return () => {
      clearInterval(timer);
      forget?.();
      stopWatching();
      reportRest();
    };
  }, [active, action, title, sourceTab, upId, planEncode, sourceTbuId, sourceTbcId, sound]);
}
