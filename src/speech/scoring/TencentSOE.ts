import type { SpeechKeys } from '../credentials';
import type { SpeechEngine, TakeOptions } from '../engine';
import { Frames } from '../recording/Frames';
import type { OpenSocket } from '../recording/SpeechSocket';
import { recordingName, type VoiceRecorder } from '../recording/VoiceRecorder';
import { type SocketService, signSocketAddress, stamped } from '../signing/socketAddress';
import type { PronunciationResult } from './result';
import { Scoring } from './Scoring';
import type { ScoringTask } from './tasks';

export interface ScoringParts {
  service: SocketService;
  keys: Pick<SpeechKeys, 'get'>;
  recorder: Pick<VoiceRecorder, 'ask' | 'open'>;
  consent: { ensure(): Promise<boolean>; isGranted(): boolean };
  openSocket: OpenSocket;
}

/** 40 ms of sound; the service takes no other size. */
const FRAME = 1280;

interface Ahead {
  refText: string;
  scoring: Promise<Scoring>;
  abort: AbortController;
}

/** Scores how a text is pronounced while it is still being read. */
export class TencentSOE implements SpeechEngine<ScoringTask, PronunciationResult> {
  private ahead?: Ahead;

  constructor(private parts: ScoringParts) {}

  /** Connects while the model audio plays, so that the recording after it starts at once. */
  prepare = (task: ScoringTask) => {
    if (!this.parts.consent.isGranted()) return;
    const abort = new AbortController();
    const scoring = this.takeAhead(task, abort.signal).then(
      (earlier) => earlier ?? this.connect(task, abort.signal),
    );
    // The recording connects anew, and tells when that fails too.
    scoring.catch(() => {});
    this.ahead = { refText: task.refText, scoring, abort };
  };

  record = async (task: ScoringTask, { signal, onBreak }: TakeOptions) => {
    const { consent, recorder } = this.parts;
    if (!(await consent.ensure())) return undefined;
    signal.throwIfAborted();
    // Before the connection, which doesn't wait for a pupil who thinks the question over.
    await recorder.ask();
    signal.throwIfAborted();
    const { socket, scores } = (await this.takeAhead(task, signal)) ?? (await this.connect(task, signal));

    const frames = new Frames(FRAME, socket.send);
    const options = { fileName: recordingName(), onChunk: frames.push, onInterrupted: onBreak };
    const recording = await recorder.open(options, signal).catch((error) => {
      socket.close();
      throw error;
    });
    scores.then(onBreak, onBreak);
    return {
      stop: () => {
        const saving = recording.stop();
        socket.finish();
        return saving;
      },
      listen: () => scores,
    };
  };

  close = () => {
    this.ahead?.abort.abort();
    this.ahead = undefined;
  };

  /** The connection that was opened ahead for this text, if it still holds. */
  private async takeAhead({ refText }: ScoringTask, signal: AbortSignal): Promise<Scoring | undefined> {
    const { ahead } = this;
    this.ahead = undefined;
    if (ahead?.refText !== refText) {
      ahead?.abort.abort();
      return undefined;
    }
    signal.addEventListener('abort', () => ahead.abort.abort());
    const scoring = await ahead.scoring.catch(() => undefined);
    signal.throwIfAborted();
    if (scoring?.isFresh()) return scoring;
    ahead.abort.abort();
    return undefined;
  }

  private async connect(task: ScoringTask, signal: AbortSignal): Promise<Scoring> {
    const keys = await this.parts.keys.get();
    signal.throwIfAborted();
    const query = {
      ...stamped(keys),
      token: keys.token,
      ref_text: task.refText,
      eval_mode: task.evalMode,
      score_coeff: task.scoreCoeff ?? 1.5,
      server_engine_type: '16k_en',
      text_mode: 0,
      voice_format: 0,
      sentence_info_enabled: 1,
    };
    const scoring = new Scoring(signSocketAddress(this.parts.service, query, keys), this.parts.openSocket);
    signal.addEventListener('abort', scoring.socket.close);
    await scoring.socket.opened;
    return scoring;
  }
}
