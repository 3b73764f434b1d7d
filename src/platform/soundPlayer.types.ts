export interface SoundSource {
  /** A web address, a file address, an absolute path, or a name below `basePath`; empty for nothing. */
  url: string;
  basePath: string;
}

export interface Sound {
  /** Seconds; 0 until it has loaded. */
  duration(): number;
  /** Seconds. */
  position(): number;
  /** `onEnd` tells whether the sound came to its natural end; it is not called after `stop` or `release`. */
  play(onEnd?: (finished: boolean) => void): void;
  pause(): void;
  stop(): void;
  seek(seconds: number): void;
  /** 1 is the recording's own loudness; more amplifies. */
  setVolume(volume: number): void;
  setSpeed(rate: number): void;
  release(): void;
}

export interface SoundPlayer {
  /** The base path of bare recording names: the documents folder. */
  documentsBase: string;
  /** `onLoaded` is called once, with an error when the source can't be played. */
  load(source: SoundSource, onLoaded: (error?: Error) => void): Sound;
  /** Brings the audio output back to playback after the microphone was open. */
  restorePlayback(): Promise<void>;
}
