export const CALL_SECONDS = 300;

/** One turn of a call. Rilo's and the pupil's take turns, beginning with Rilo's. */
export interface CallTurn {
  content: string;
  /** Rilo's: one or more sounds of the file storage. The pupil's: the recording's path, or "". */
  audio: string | string[];
  /** What the AI service has said about the turn. */
  [field: string]: unknown;
}

type CallStatus =
  'AI Calling...' | 'Speaking...' | 'Listening...' | 'Thinking...' | 'Retrying' | 'Paused' | '录音失败' | '';

/** What the screen of a call draws. */
export interface CallView {
  callStatus: CallStatus;
  isSpeaking: boolean;
  /** Nothing could be heard of Rilo's latest line: it has to be read. */
  isUnheard: boolean;
  /** What was understood of the sentence that the pupil is saying. */
  utterance: string;
  history: CallTurn[];
  remainingSeconds: number;
  showHangUp: boolean;
  /** The app has listened to the pupil at least once, who may have said nothing. */
  hasListened: boolean;
  /** Why the call is over. "wait limit": the pupil has kept silent, or kept talking, for too long. */
  end?: 'hung up' | 'wait limit' | 'time limit' | 'network';
}
