import { useEffect, useState } from 'react';
import { useStore } from '@/base/Store';
import { aiConsent } from '@/ui/aiConsent';
import { OneSentenceRecognizerModule } from '../recognition';
import { type PronunciationResult, type ScoringParams, TencentSOE } from '../scoring';
import { recorder } from '../services';
import { useLeaving } from '../useLeaving';
import { Answering } from './Answering';
import { Attempt, type AttemptEvents, type AttemptParts } from './Attempt';
import type { SpeechEngine } from './engine';
import { FreeSpeech } from './FreeSpeech';
import type { AttemptPlan, Scored } from './plan';
import { Reading } from './Reading';

type Options<Heard, Grade> = Omit<AttemptParts<never, Heard, Grade>, 'engine' | 'isAsking'> &
  AttemptEvents<Heard, Grade>;

/** The screen's one attempt at a time; it ends when another page covers the screen. All but the events is read once. */
function useAttempt<Task, Heard, Grade extends Scored>(
  createEngine: () => SpeechEngine<Task, Heard>,
  { onRecorded, onHeard, onGraded, onFailed, ...parts }: Options<Heard, Grade> = {},
) {
  const [attempt] = useState(
    () => new Attempt<Task, Heard, Grade>({ ...parts, engine: createEngine(), isAsking: aiConsent.isAsking }),
  );
  // After each drawing: they know the page as it is, not as it was when the recording began.
  useEffect(() => attempt.listen({ onRecorded, onHeard, onGraded, onFailed }));
  useLeaving(attempt.leave);
  const view = useStore(attempt);
  const { phase, seconds } = view;
  const { prepare, start, stop, again, judge, cancel, show } = attempt;
  const bar = {
    // Without a limit there is nothing to count down: the activity has a stop button of its own.
    show: !!seconds && (phase === 'starting' || phase === 'recording'),
    isRunning: phase === 'recording',
    countdown: seconds,
    onClick: stop,
    onCancel: cancel,
  };
  return { ...view, prepare, start, stop, again, judge, cancel, show, bar };
}

/** What listens; tests put their own in place. */
export const engines = {
  reading: (): SpeechEngine<ScoringParams, PronunciationResult> => new Reading(new TencentSOE()),
  answering: (): SpeechEngine<undefined, string> =>
    new Answering({ recorder, recognizer: OneSentenceRecognizerModule }),
};

/** For texts to read aloud: scored while the pupil reads. */
export const useReading = <Grade extends Scored>(options?: Options<PronunciationResult, Grade>) =>
  useAttempt<ScoringParams, PronunciationResult, Grade>(() => engines.reading(), options);

/**
 * For answers in the pupil's own words: recorded, then written down. With a task of free speech the scoring service
 * hears them meanwhile.
 */
export function useAnswer<Grade extends Scored>(options?: Options<string, Grade>, freely?: ScoringParams) {
  const { start, ...answer } = useAttempt<undefined, string, Grade>(
    () => (freely ? new FreeSpeech(engines.reading(), freely) : engines.answering()),
    options,
  );
  return {
    ...answer,
    start: (plan: Omit<AttemptPlan<undefined, string, Grade>, 'task'>) =>
      // The whole recording goes up only after the stop, which takes its time on a slow network.
      start({ patience: 60, ...plan, task: undefined }),
  };
}
