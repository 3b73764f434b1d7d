import type { RealTimeRecognizer } from '@/speech/recognition/RealTimeRecognizer';
import { mergeRecognizedText } from './mergeRecognizedText';

export interface TurnParts {
  recognizer: Pick<
    RealTimeRecognizer,
    'addListener' | 'configure' | 'startRealTimeRecognizer' | 'stopRealTimeRecognizer'
  >;
  requestRecordAudioPermission(): Promise<boolean>;
}

export interface TurnEvents {
  /** The pupil may speak: told when the connection is asked for, and again when it stands and is recording. */
  onReady(isRecording: boolean): void;
  /** All that was understood so far. */
  onText(text: string): void;
  /** The turn is over. */
  onEnd(turn: EndedTurn): void;
}

interface EndedTurn {
  /** Empty when nothing was understood, or nothing could be recorded. */
  text: string;
  /** The path of the sound, or "". */
  recording: string;
  /** Whether the microphone was open. */
  isRecording: boolean;
}

/** The time in which the pupil may speak. */
interface PupilTurn extends EndedTurn {
  isStopping: boolean;
}

/** Milliseconds without a new word that end what the pupil says. */
const SEGMENT_GAP = 3000;
const RECOGNITION = { engineModelType: '16k_en', voiceFormat: 1, filterPunc: 0, convertNumMode: 1 };

/** The pupil's turns in a call, one after another: each is recorded and written down. */
export class PupilTurns {
  private turn?: PupilTurn;
  /** Whose recording was asked to stop: the recogniser tells of every stop, and only later. */
  private stops: PupilTurn[] = [];
  private lastStopped?: PupilTurn;
  private sinceLastSegment?: ReturnType<typeof setTimeout>;

  constructor(
    private parts: TurnParts,
    private events: TurnEvents,
  ) {}

  /** Returns how to close. */
  open = () => {
    const { recognizer } = this.parts;
    const subscriptions = [
      recognizer.addListener('onStartRecord', this.beginRecording),
      recognizer.addListener('onMessage', this.hearGuess),
      recognizer.addListener('onSegmentSuccessRecognize', ({ text }) => this.applySegmentText(text)),
      recognizer.addListener('onBreakOff', this.stopRecording),
      recognizer.addListener('onStopRecord', this.endRecording),
      recognizer.addListener('onSaveAudioDataAsFile', ({ audioFilePath }) => {
        if (this.lastStopped) this.lastStopped.recording = audioFilePath;
      }),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
      this.drop();
    };
  };

  /** Opens a turn. */
  start = async () => {
    const { recognizer, requestRecordAudioPermission } = this.parts;
    const turn: PupilTurn = { isRecording: false, isStopping: false, text: '', recording: '' };
    this.turn = turn;
    try {
      if (await requestRecordAudioPermission()) {
        if (turn !== this.turn) return;
        this.events.onReady(false);
        recognizer.configure(RECOGNITION);
        await recognizer.startRealTimeRecognizer({ engineModelType: '16k_en', needvad: 1 });
      }
    } catch (error) {
      console.warn('The recognition did not start:', error);
    }
    // A pupil who refuses the microphone, or to be heard by an AI service, is no error of the recogniser.
    if (!turn.isRecording) this.endTurn(turn);
  };

  /** What the pupil has begun to say is forgotten. */
  drop = () => {
    this.stopRecording();
    this.turn = undefined;
  };

  private beginRecording = () => {
    if (!this.turn) return;
    this.turn.isRecording = true;
    this.events.onReady(true);
  };

  /** A long sentence is finished late: the guesses on the way to it show that the pupil still speaks. */
  private hearGuess = (message: { result?: { voice_text_str?: string } }) => {
    if (this.sinceLastSegment && message.result?.voice_text_str?.trim()) this.waitForMore();
  };

  private applySegmentText(text: string) {
    const { turn } = this;
    // The last sentences of a recording come after its end, and open no turn of their own.
    if (!turn?.isRecording || !text.trim()) return;
    turn.text = mergeRecognizedText(turn.text, text);
    this.events.onText(turn.text);
    if (!turn.isStopping) this.waitForMore();
  }

  private waitForMore() {
    this.endGap();
    this.sinceLastSegment = setTimeout(this.stopRecording, SEGMENT_GAP);
  }

  private endGap() {
    clearTimeout(this.sinceLastSegment);
    this.sinceLastSegment = undefined;
  }

  private stopRecording = () => {
    this.endGap();
    const { turn } = this;
    if (!turn || turn.isStopping) return;
    turn.isStopping = true;
    this.stops.push(turn);
    this.parts.recognizer.stopRealTimeRecognizer();
  };

  private endRecording = () => {
    this.endGap();
    // The device may have ended the recording by itself.
    const turn = this.stops.length > 0 ? this.stops.shift() : this.turn;
    this.lastStopped = turn;
    // The recording's path follows in the same step.
    if (turn) setTimeout(() => this.endTurn(turn), 0);
  };

  private endTurn(turn: PupilTurn) {
    if (turn !== this.turn) return;
    this.turn = undefined;
    this.events.onEnd(turn);
  }
}
