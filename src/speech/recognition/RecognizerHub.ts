import { EventHub } from '@/base/events';
import { MicrophoneRefused, type VoiceRecorder, type VoiceRecording } from '../voice/VoiceRecorder';
import { VoiceRun } from '../voice/VoiceRun';

export interface RecognizerFailure {
  code?: string | number;
  message: string;
}

/** The service's reply to a recorded sentence, and its text under each name that somebody may look for. */
export interface RecognizedSentence {
  text: string;
  result: string;
  resultText: string;
  result_text: string;
  RequestId?: string;
  AudioDuration?: number;
}

/** What the recognisers tell, by name, with what each event carries. */
export interface RecognizerEvent {
  onStartRecord: undefined;
  /** A recording has ended. Only a recorded sentence comes with its path. */
  onStopRecord: { audioFilePath: string } | undefined;
  /** The file of a real-time recognition, right after its stop. */
  onSaveAudioDataAsFile: { audioFilePath: string };
  /** Decibels, from -100 to 0, about eight times a second. */
  onUpdateVolume: { volume: number };
  /** Each message of the real-time service. */
  onMessage: object;
  /** A finished sentence, while the pupil goes on speaking. */
  onSegmentSuccessRecognize: { text: string };
  onSuccessRecognize: { final: 1 };
  /** The service or the network has ended a recognition; its recording goes on until it is stopped. */
  onBreakOff: undefined;
  onErrorRecognize: RecognizerFailure;
  onError: RecognizerFailure;
  onRecognize: RecognizedSentence;
}

/**
 * What both recognisers share: their events, which every listener hears whichever of them it asked, and one recording
 * at a time.
 */
export class RecognizerHub {
  private events = new EventHub<RecognizerEvent>();
  private run?: VoiceRun;

  constructor(private recorder: Pick<VoiceRecorder, 'ask'>) {}

  emit = this.events.trigger;

  get isRecording() {
    return this.run?.isRecording ?? false;
  }

  /** `remove` takes the listener off again. One that throws stops nobody else. */
  addListener = <Name extends keyof RecognizerEvent>(
    name: Name,
    listener: (payload: RecognizerEvent[Name]) => void,
  ) => {
    const guarded = (payload: RecognizerEvent[Name]) => {
      try {
        listener(payload);
      } catch (error) {
        console.warn(`A listener of "${name}" failed:`, error);
      }
    };
    return { remove: this.events.subscribe(name, guarded) };
  };

  /** Removes the listeners of one event, or all. */
  removeAllListeners = (name?: keyof RecognizerEvent) => this.events.clear(name);

  /** Asks the pupil, then resolves once it records. While anybody records or starts to, it changes nothing. */
  start = async (open: (signal: AbortSignal) => Promise<VoiceRecording>): Promise<void> => {
    if (this.run?.isStarting || this.run?.isRecording) return;
    // The recording before may still wait for its last words.
    this.run?.end();
    this.run = new VoiceRun();
    try {
      const records = await this.run.start(async (signal) => {
        const isAllowed = await this.recorder.ask(signal, '需要麦克风权限才能进行语音识别');
        return isAllowed ? open(signal) : undefined;
      });
      if (records) this.emit('onStartRecord', undefined);
    } catch (error) {
      if (!(error instanceof MicrophoneRefused)) throw error;
      this.emit('onError', error);
    }
  };

  /** The path of what was recorded, or ""; nothing when nobody recorded. A start that is under way is given up. */
  stop = (): Promise<string> | undefined => this.run?.stop();
}
