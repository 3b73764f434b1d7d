import type { SpeechKeys } from '../credentials';
import type { SpeechEngine, TakeOptions } from '../engine';
import { type SocketService, signSocketAddress, stamped } from '../signing/socketAddress';
import { type OpenSocket, SpeechSocket } from '../voice/SpeechSocket';
import { streamVoice } from '../voice/streamVoice';
import type { VoiceRecorder } from '../voice/VoiceRecorder';
import { loudness } from './loudness';

export interface Listening {
  /** Each finished sentence, while the pupil goes on speaking. */
  onSentence?(text: string): void;
  /** How loud it is, from -100 to 0 dB, about eight times a second. */
  onLoudness?(level: number): void;
}

interface RecognizerParts {
  service: SocketService;
  keys: Pick<SpeechKeys, 'get'>;
  recorder: Pick<VoiceRecorder, 'ask' | 'open'>;
  openSocket: OpenSocket;
}

interface Slice {
  slice_type: number;
  voice_text_str: string;
}

/** 200 ms of sound. */
const FRAME = 6400;
const LOUDNESS_PAUSE = 120;
/** A finished sentence, among the guesses on the way to it. */
const FINISHED = 2;

/** Writes down what the pupil says, sentence by sentence, for as long as the pupil speaks. */
export class RealTimeRecognizer implements SpeechEngine<Listening, string> {
  private isBusy = false;

  constructor(private parts: RecognizerParts) {}

  /** While it connects or listens, another start resolves to nothing. */
  record = async (task: Listening, { signal, onBreak }: TakeOptions) => {
    if (this.isBusy) return undefined;
    this.isBusy = true;
    const free = () => {
      this.isBusy = false;
    };
    signal.addEventListener('abort', free);
    try {
      const { recorder } = this.parts;
      if (!(await recorder.ask(signal, '需要麦克风权限才能进行语音识别'))) {
        free();
        return undefined;
      }
      const sentences: string[] = [];
      const hear = (sentence: string) => {
        sentences.push(sentence);
        task.onSentence?.(sentence);
      };
      const socket = await this.connect(hear, signal);
      const onChunk = levelMeter(task.onLoudness);
      const stream = { recorder, socket, frame: FRAME, sendsRest: true, onChunk };
      const recording = await streamVoice(stream, { signal, onBreak });
      const text = socket.last.then(() => sentences.join(' ') || undefined);
      text.then(onBreak, onBreak);
      return {
        stop() {
          free();
          return recording.stop();
        },
        listen: () => text,
      };
    } catch (error) {
      free();
      throw error;
    }
  };

  private async connect(onSentence: (sentence: string) => void, signal: AbortSignal) {
    const { keys, service, openSocket } = this.parts;
    const lent = await keys.get();
    signal.throwIfAborted();
    const query = {
      ...stamped(lent),
      token: lent.token,
      engine_model_type: '16k_en',
      voice_format: 1,
      filter_punc: 0,
      convert_num_mode: 1,
      needvad: 1,
    };
    const read = (result: unknown) => {
      const { slice_type, voice_text_str } = result as Partial<Slice>;
      const sentence = voice_text_str?.trim();
      if (slice_type === FINISHED && sentence) onSentence(sentence);
    };
    const socket = new SpeechSocket(signSocketAddress(service, query, lent), openSocket, read);
    signal.addEventListener('abort', socket.close);
    await socket.opened;
    return socket;
  }
}

/** Tells the loudness of a chunk now and then: a meter needs no more. */
function levelMeter(onLoudness?: (level: number) => void) {
  let last = Number.NEGATIVE_INFINITY;
  return (samples: Uint8Array) => {
    const now = Date.now();
    if (!onLoudness || now - last <= LOUDNESS_PAUSE) return;
    last = now;
    onLoudness(loudness(samples));
  };
}
