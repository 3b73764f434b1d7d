export interface PermissionQuestion {
  title: string;
  message: string;
  allow: string;
  deny: string;
}

export interface RecordingOptions {
  /** Name of the WAV file in the documents folder; without one nothing is written. */
  fileName?: string;
  /** 16 kHz, mono, 16 bit little-endian samples, as they arrive. */
  onChunk?(samples: Uint8Array): void;
  /** The recording broke off by itself: a phone call, an unplugged microphone. `stop` still gives what was recorded. */
  onInterrupted?(reason: Error): void;
}

/** The one microphone of the process. A second start fails while a recording runs. */
export interface Microphone {
  /** Android shows the question in the app's own words; elsewhere the system asks by itself. */
  requestPermission(question: PermissionQuestion): Promise<boolean>;
  /** Resolves once the microphone records, and also when `stop` came before that: then it stays closed. */
  start(options: RecordingOptions): Promise<void>;
  /** Closes the microphone and gives the saved file's path, or null without a file. Safe to call when idle. */
  stop(): Promise<string | null>;
}
