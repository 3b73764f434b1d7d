import type { SpeechKeys } from '../credentials';
import type { SpeechEngine, TakeOptions } from '../engine';
import { type SocketService, signSocketAddress, stamped } from '../signing/socketAddress';
import { type OpenSocket, SpeechSocket } from '../voice/SpeechSocket';
import { streamVoice } from '../voice/streamVoice';
import type { VoiceRecorder } from '../voice/VoiceRecorder';
import type { PronunciationResult } from './result';
import type { ScoringTask } from './tasks';

interface ScoringParts {
  service: SocketService;
  keys: Pick<SpeechKeys, 'get'>;
  recorder: Pick<VoiceRecorder, 'ask' | 'open'>;
  consent: { isGranted(): boolean };
  openSocket: OpenSocket;
}

/** 40 ms of sound; the service takes no other size. */
const FRAME = 1280;

/** The service ends a connection that stays idle, and would cut a later recording short. */
const LONGEST_IDLE = 8000;

const isFresh = ({ isOpen, openedAt }: SpeechSocket) => isOpen && Date.now() - openedAt < LONGEST_IDLE;

/** Scores how a text is pronounced while it is still being read. */
export class TencentSOE implements SpeechEngine<ScoringTask, PronunciationResult> {
  private ahead?: { refText: string; socket: Promise<SpeechSocket>; run: AbortController };

  constructor(private parts: ScoringParts) {}

  /** For the time in which the model audio plays: the recording after it starts at once. */
  prepare = (task: ScoringTask) => {
    if (!this.parts.consent.isGranted()) return;
    const run = new AbortController();
    const socket = this.connect(task, run.signal);
    // The recording connects anew, and tells when that fails too.
    socket.catch(() => {});
    this.ahead = { refText: task.refText, socket, run };
  };

  record = async (task: ScoringTask, { signal, onBreak }: TakeOptions) => {
    const { recorder } = this.parts;
    // Before the connection, which doesn't wait for a pupil who thinks the question over.
    if (!(await recorder.ask(signal))) return undefined;
    const socket = await this.connect(task, signal);
    const recording = await streamVoice({ recorder, socket, frame: FRAME }, { signal, onBreak });
    const scores = socket.last.then((result) => {
      const { Words } = (result ?? {}) as Partial<PronunciationResult>;
      return Words?.length ? (result as PronunciationResult) : undefined;
    });
    scores.then(onBreak, onBreak);
    return { ...recording, listen: () => scores };
  };

  close = () => {
    this.ahead?.run.abort();
    this.ahead = undefined;
  };

  private async connect(task: ScoringTask, signal: AbortSignal): Promise<SpeechSocket> {
    const ahead = await this.takeAhead(task, signal);
    if (ahead) return ahead;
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
    const address = signSocketAddress(this.parts.service, query, keys);
    const socket = new SpeechSocket(address, this.parts.openSocket);
    signal.addEventListener('abort', socket.close);
    await socket.opened;
    return socket;
  }

  /** The connection that was opened ahead for this text, if it still holds. Any other is closed. */
  private async takeAhead({ refText }: ScoringTask, signal: AbortSignal) {
    const { ahead } = this;
    this.ahead = undefined;
    if (!ahead) return undefined;
    const end = () => ahead.run.abort();
    if (ahead.refText === refText) {
      signal.addEventListener('abort', end);
      const socket = await ahead.socket.catch(() => undefined);
      signal.throwIfAborted();
      if (socket && isFresh(socket)) return socket;
    }
    end();
    return undefined;
  }
}
