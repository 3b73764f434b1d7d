import { elementText } from '@/base/english/texts';
import { getFileUrl } from '@/base/files';
import type { TextbookElement } from '@/base/records';
import { Store } from '@/base/Store';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import type { SentenceScore } from '@/practice/results';
import {
  AI_READ_MAX_FAILS,
  afterEval,
  nextPlayableIdx,
  recordSeconds,
} from '@/practice/sentence/leadReading';
import { scoreReading, zeroScore } from '@/practice/sentence/score';
import type { AttemptPlan, AttemptView, Failure, Scored } from '@/speech/attempt';
import { type PronunciationResult, readAloud, type ScoringParams } from '@/speech/scoring';
import type { OneSound } from '@/speech/sound';

export interface SentenceGrade extends Scored {
  result: SentenceScore;
}

type Plan = AttemptPlan<ScoringParams, PronunciationResult, SentenceGrade>;

interface LeadParts {
  visit: Pick<ActivityVisit, 'current' | 'elementIdx' | 'take' | 'saveOrTell' | 'goTo' | 'nextAction'>;
  sound: Pick<OneSound<'model' | 'praise'>, 'play' | 'stop'>;
  reading: {
    prepare(task: ScoringParams): void;
    start(plan: Plan): void;
    cancel(): void;
  };
}

interface LeadView {
  /** Whether the sentence may be left as it is: after its first failure. */
  canSkip: boolean;
  /** Nothing was heard, and the recording begins once more in a moment. */
  willRepeat: boolean;
  /** Nothing follows by itself, although the sentence has a score. */
  isPaused: boolean;
}

/** Milliseconds: before the praise for a good reading, and to look at a poor one or at a failure. */
const [PRAISE, LOOK] = [1000, 2000];
const FRESH: LeadView = { canSkip: false, willRepeat: false, isPaused: false };

/**
 * Leads a pupil through a text: the model of a sentence, the pupil's turn, and on to the next one when it was read
 * well. Whatever the pupil presses takes the place of what would have come next.
 */
export class LeadReading extends Store<LeadView> {
  /** How often in a row this sentence has failed. */
  private fails = 0;
  /** The latest reading of this sentence that has a score, and the latest recording of it. */
  private scored?: ReturnType<LeadParts['visit']['take']> & SentenceGrade & { recording: string };
  private saved?: typeof this.scored;
  private recording = '';
  private next?: ReturnType<typeof setTimeout>;

  constructor(private parts: LeadParts) {
    super(FRESH);
  }

  /** The sentence on screen, from its model on. */
  begin = () => {
    const { sound, reading } = this.parts;
    const sentence = this.sentence();
    this.rest();
    reading.cancel();
    if (!sentence) return;
    reading.prepare(readAloud(elementText(sentence.content)));
    sound.play({
      name: 'model',
      url: getFileUrl(sentence.exampleAudio),
      // A browser may have refused to play: then the pupil presses once more.
      onEnd: (finished) => finished && this.record(),
      onLoadError: this.record,
    });
  };

  /** Begins again after a pause. */
  resume = () => {
    this.fails = 0;
    this.begin();
  };

  pause = () => {
    this.rest();
    this.parts.sound.stop();
    this.update({ isPaused: true });
  };

  skip = () => {
    this.pause();
    this.parts.reading.cancel();
    this.goOn();
  };

  onRecorded = (recording: string) => {
    this.recording = recording;
  };

  onGraded = (grade: SentenceGrade, recording: string) => {
    this.scored = { ...this.parts.visit.take(), ...grade, recording };
    const next = this.judge(grade.score);
    if (next === 'success') this.wait(PRAISE, this.praise);
    if (next === 'replay') this.wait(LOOK, this.begin);
    if (next === 'stop') this.wait(LOOK, this.pause);
  };

  onFailed = (error: Failure) => {
    // Asking for the microphone over and over would only annoy.
    if (error === 'refused' || error === 'silent') this.fails = AI_READ_MAX_FAILS;
    if (this.judge() !== 'rerecord') return;
    this.update({ willRepeat: true });
    this.wait(LOOK, this.record);
  };

  private judge(score?: number) {
    const { fails, next, showSkip } = afterEval(score, this.fails);
    this.fails = fails;
    this.set({ ...FRESH, canSkip: this.current().canSkip || showSkip });
    return next;
  }

  private record = () => {
    const sentence = this.sentence();
    if (!sentence) return;
    this.rest();
    const text = elementText(sentence.content);
    this.parts.reading.start({
      task: readAloud(text),
      seconds: recordSeconds(sentence.durations?.[0]),
      patience: 60,
      grade(heard) {
        const result = scoreReading(text, heard);
        return result && { score: result.PronAccuracy ?? 0, result };
      },
    });
  };

  private praise = () =>
    this.parts.sound.play({
      name: 'praise',
      url: getFileUrl('assets/sucess.m4a'),
      onEnd: this.goOn,
      onLoadError: this.goOn,
    });

  /** The sentence as it is saved: its latest reading that has a score, or a 0. */
  answer = () => {
    this.saved = this.scored;
    const unscored = { score: 0, result: zeroScore(elementText(this.sentence()?.content)) };
    const { studyTime, ...taken } = this.parts.visit.take();
    const answer = this.scored ?? { ...taken, ...unscored, recording: this.recording };
    return { ...answer, studyTime, listenTime: 0, needsNoRecording: true };
  };

  /** Saves the sentence, and goes on with the next one that has a model. */
  private goOn = () => {
    const { visit } = this.parts;
    const { elements } = visit.current();
    const { elementIdx } = visit;
    // It was saved already if the app went out of sight after the reading.
    if (!this.scored || this.scored !== this.saved) void visit.saveOrTell(this.answer(), true);

    this.fails = 0;
    this.scored = undefined;
    this.recording = '';
    this.set(FRESH);
    const next = nextPlayableIdx(elements, elementIdx + 1);
    if (next < 0) {
      visit.nextAction();
    } else {
      visit.goTo(next);
      this.begin();
    }
  };

  private sentence(): TextbookElement | undefined {
    const { visit } = this.parts;
    return visit.current().elements[visit.elementIdx];
  }

  private wait(ms: number, then: () => void) {
    clearTimeout(this.next);
    this.next = setTimeout(then, ms);
  }

  private rest() {
    clearTimeout(this.next);
    this.set({ ...FRESH, canSkip: this.current().canSkip });
  }
}

export type LeadPhase = 'playing' | 'recording' | 'identify' | 'result' | 'error' | 'pause';

/** What the page shows of all that goes on. */
export function phaseOf(
  playing: 'model' | 'praise' | undefined,
  phase: AttemptView<unknown, unknown>['phase'],
  { willRepeat, isPaused }: LeadView,
): LeadPhase {
  if (playing === 'model') return 'playing';
  if (phase === 'starting' || phase === 'recording') return 'recording';
  if (phase === 'graded' && !isPaused) return 'result';
  if (phase === 'graded' || phase === 'idle') return 'pause';
  if (phase === 'failed') return willRepeat ? 'error' : 'pause';
  return 'identify';
}
