import { Store } from '@/base/Store';
import { within } from '@/base/within';
import { MicrophoneRefused } from '../voice/VoiceRecorder';
import type { SpeechEngine, Take } from './engine';
import type { AttemptPlan, Failure, Scored } from './plan';

export interface AttemptView<Heard, Grade> {
  /** "starting" asks and connects; "waiting" is for what was heard, "grading" for its grade. */
  phase: 'idle' | 'starting' | 'recording' | 'waiting' | 'grading' | 'graded' | 'failed';
  /** Why it failed. When there is something heard all the same, it could not be graded. */
  error?: Failure;
  /** Why the recording began once more by itself. */
  repeats?: Failure;
  /** The longest that the recording may take. */
  seconds: number;
  /** The path of what was said, as soon as it is saved; the object key of an earlier answer. */
  recording: string;
  heard?: Heard;
  grade?: Grade;
  /** Won by this attempt; an earlier answer wins none. */
  cups: 0 | 1 | 2;
}

type SavedAnswer<Heard, Grade> = Partial<Pick<AttemptView<Heard, Grade>, 'recording' | 'heard' | 'grade'>>;

export interface AttemptParts<Task, Heard, Grade> {
  engine: SpeechEngine<Task, Heard>;
  /** What was saved for the element on screen. */
  saved?: SavedAnswer<Heard, Grade>;
  /** Stops the screen's sound: the microphone would hear it. */
  silence?(): void;
  /** Runs while the microphone is open. */
  counter?: { start(): void; stop(): void };
}

export interface AttemptEvents<Grade> {
  /** What was said is saved, and its score is on the way. */
  onRecorded?(recording: string): void;
  onGraded?(grade: Grade, recording: string): void;
}

const LATE = 'Nothing came in time';
const NOTHING = {
  error: undefined,
  repeats: undefined,
  recording: '',
  heard: undefined,
  grade: undefined,
  cups: 0,
} as const;

const shown = <Heard, Grade>(saved?: SavedAnswer<Heard, Grade>) => ({
  ...NOTHING,
  ...saved,
  phase: saved?.grade ? ('graded' as const) : ('idle' as const),
});

/**
 * Takes a pupil from "start" to "graded" or "failed". Whoever stops, cancels or leaves, however far it has come,
 * leaves no open microphone behind, and nothing late changes what is shown.
 */
export class Attempt<Task, Heard, Grade extends Scored> extends Store<AttemptView<Heard, Grade>> {
  private plan?: AttemptPlan<Task, Heard, Grade>;
  private take?: Take<Heard>;
  /** Aborted as soon as the attempt is over, which closes whatever it had opened. */
  private run = new AbortController();
  private timer?: ReturnType<typeof setTimeout>;
  private startedAt = 0;
  private failures = 0;
  private events: AttemptEvents<Grade> = {};

  constructor(private parts: AttemptParts<Task, Heard, Grade>) {
    super({ seconds: 0, ...shown(parts.saved) });
  }

  /** Tells these handlers from now on, in place of those before. */
  listen = (events: AttemptEvents<Grade>) => {
    this.events = events;
  };

  /** Connects ahead for a recording that is likely to follow within seconds. */
  prepare = (task: Task) => this.parts.engine.prepare?.(task);

  /** Begins anew, whatever ran before. While a start is under way, another one changes nothing. */
  start = (plan: AttemptPlan<Task, Heard, Grade>) => {
    if (this.current().phase === 'starting') return;
    const signal = this.renew();
    this.plan = plan;
    this.take = undefined;
    this.parts.silence?.();
    this.change({ phase: 'starting', seconds: plan.seconds, ...NOTHING });
    this.follow(signal, async () => {
      const take = await this.parts.engine.record(plan.task, signal);
      if (signal.aborted) return;
      if (!take) {
        this.change({ phase: 'idle' });
        return;
      }
      this.take = take;
      this.startedAt = Date.now();
      this.timer = setTimeout(this.stop, plan.seconds * 1000);
      this.change({ phase: 'recording' });
      await take.ended;
      if (!signal.aborted) this.stop();
    });
  };

  /** Ends the recording and has it graded. A start that is still under way is given up. */
  stop = () => {
    const { take, plan } = this;
    if (this.current().phase === 'starting') this.cancel();
    if (this.current().phase !== 'recording' || !take || !plan) return;
    const { signal } = this.run;
    clearTimeout(this.timer);
    const isShort = Date.now() - this.startedAt < (plan.shortest ?? 0) * 1000;
    this.change({ phase: 'waiting' });
    this.follow(signal, async () => {
      const recording = await take.stop();
      if (signal.aborted) return;
      this.change({ recording });
      if (isShort) {
        this.fail('short');
        return;
      }
      if (recording) this.events.onRecorded?.(recording);
      await this.judge(plan, take, signal);
    });
  };

  /** Once more for the same recording, when it could not be heard or graded. */
  again = () => {
    const { take, plan } = this;
    if (this.current().phase !== 'failed' || !take || !plan) return;
    const signal = this.renew();
    this.change({ phase: 'waiting', error: undefined });
    this.follow(signal, () => this.judge(plan, take, signal));
  };

  /** Drops the attempt and all that it has shown. */
  cancel = () => this.show();

  /** For another element: what was saved for it, or nothing. */
  show = (saved?: SavedAnswer<Heard, Grade>) => {
    this.renew();
    this.take = undefined;
    this.failures = 0;
    this.change(shown(saved));
  };

  /** The screen is covered or closes: drops what is unfinished, and keeps what is graded. */
  leave = () => {
    if (this.current().phase !== 'graded') this.cancel();
    this.parts.engine.close?.();
  };

  private async judge(plan: AttemptPlan<Task, Heard, Grade>, take: Take<Heard>, signal: AbortSignal) {
    const { patience = 10, gradePatience = 60, cups = [60, 85] } = plan;
    const heard = this.current().heard ?? (await within(patience * 1000, take.listen(signal), LATE));
    if (signal.aborted) return;
    if (heard === undefined) {
      this.fail('unheard');
      return;
    }
    this.change({ phase: 'grading', heard });
    const grade = await within(gradePatience * 1000, Promise.resolve(plan.grade(heard)), LATE);
    if (signal.aborted) return;
    if (!grade) {
      this.fail('unheard');
      return;
    }
    this.failures = 0;
    const won = cups.filter((least) => grade.score >= least).length as 0 | 1 | 2;
    this.change({ phase: 'graded', grade, cups: won });
    this.events.onGraded?.(grade, this.current().recording);
  }

  /** Runs a step; its failure counts unless the attempt is over already. */
  private follow(signal: AbortSignal, step: () => Promise<void>) {
    step().catch((error) => {
      if (signal.aborted) return;
      const { message } = error as Error;
      console.warn('评测错误:', message);
      if (error instanceof MicrophoneRefused) this.fail('refused');
      else this.fail(message === LATE ? 'late' : 'broken');
    });
  }

  private fail(error: Failure) {
    const { plan } = this;
    this.renew();
    this.failures++;
    this.change({ phase: 'failed', error });
    // Asking for the microphone over and over would only annoy.
    const pause = error === 'refused' ? undefined : plan?.restart?.(this.failures);
    if (plan && pause !== undefined) {
      this.timer = setTimeout(() => {
        this.start(plan);
        this.change({ repeats: error });
      }, pause);
    }
  }

  private renew() {
    clearTimeout(this.timer);
    this.run.abort();
    this.run = new AbortController();
    return this.run.signal;
  }

  private change(changes: Partial<AttemptView<Heard, Grade>>) {
    const before = this.current().phase;
    const view = { ...this.current(), ...changes };
    const { phase } = view;
    if (phase === 'recording' && before !== phase) this.parts.counter?.start();
    if (before === 'recording' && phase !== before) this.parts.counter?.stop();
    this.set(view);
  }
}
