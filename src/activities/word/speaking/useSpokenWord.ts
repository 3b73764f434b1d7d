import { useEffect, useEffectEvent, useState } from 'react';
import { getFileUrl } from '@/base/files';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import { type AttemptPlan, type AttemptView, type Scored, useReading } from '@/speech/attempt';
import type { PronunciationResult, ScoringParams } from '@/speech/scoring';
import { resolveRecordingSoundSource, useSafeSoundPlayer } from '@/speech/sound';
import { toast } from '@/ui/toast';

type Reading<Grade extends Scored> = AttemptPlan<ScoringParams, PronunciationResult, Grade>;

interface SpokenWord<Grade extends Scored> {
  /** Storage path of what the pupil hears first and says after. */
  model?: string;
  /** How it is scored. */
  plan: Pick<Reading<Grade>, 'task' | 'seconds' | 'grade' | 'restart'>;
  /** What an earlier visit has saved; it is shown, and nothing is recorded by itself. */
  saved?: Partial<Pick<AttemptView<PronunciationResult, Grade>, 'recording' | 'grade'>>;
  onGraded?(grade: Grade): void;
}

/** From this score on there is praise; below it the model is heard once more. */
const PRAISED = 85;

/**
 * A word or a sentence that is heard, said and scored: the model plays, the recording follows it, the score is
 * answered with a sound. For a view that starts afresh with each element.
 */
export function useSpokenWord<Definition, Grade extends Scored>(
  { time }: ActivityVisit<Definition>,
  { model, plan, saved, onGraded }: SpokenWord<Grade>,
) {
  const sound = useSafeSoundPlayer<'model' | 'example' | 'own' | 'praise'>();
  const attempt = useReading<Grade>({
    saved,
    silence: sound.stop,
    counter: time.answer,
    onGraded(grade) {
      if (grade.score >= PRAISED) sound.play({ name: 'praise', url: getFileUrl('assets/sucess.m4a') });
      else playModel();
      onGraded?.(grade);
    },
  });
  const { grade, recording } = attempt;
  const [isAgain, setAgain] = useState(false);

  function playFile(name: 'model' | 'example', path: string, onEnd?: (finished: boolean) => void) {
    const onLoadError = () => toast.say('声音没有加载出来，请检查网络后重试', 2000);
    sound.play({ name, url: getFileUrl(path), counter: time.listen, onEnd, onLoadError });
  }

  function playModel(onEnd?: (finished: boolean) => void) {
    if (model) playFile('model', model, onEnd);
  }

  const say = () => attempt.start(plan);

  /** The pupil says it after the model. */
  function begin() {
    if (model) attempt.prepare(plan.task);
    playModel((finished) => finished && say());
  }

  const hear = () => (grade ? playModel() : begin());
  const arrive = useEffectEvent(hear);
  useEffect(() => arrive(), []);

  const { phase, error, repeats, cups, bar } = attempt;
  return {
    ...{ phase, error, repeats, cups, bar, grade, recording },
    playing: sound.playing,
    /** Whether the pupil has been asked to start over. */
    isAgain,
    say,
    toggleModel: () => (sound.playing === 'model' ? sound.stop() : hear()),
    toggleExample(path?: string) {
      if (!path) return;
      if (sound.playing === 'example') sound.stop();
      else playFile('example', path);
    },
    playOwn: () => sound.play({ name: 'own', ...resolveRecordingSoundSource(recording) }),
    /** Drops what was said and begins as with a new word. */
    startOver() {
      setAgain(true);
      attempt.cancel();
      begin();
    },
  };
}

/** What its buttons and prompts need, whatever the grade holds. */
export type Spoken = ReturnType<typeof useSpokenWord<unknown, Scored>>;
