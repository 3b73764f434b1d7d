import type { OneSound } from '@/speech/sound';

export interface SoundTools {
  sound: Pick<OneSound, 'play' | 'toggle' | 'stop'>;
  /** The address of a path in the file storage. */
  getFileUrl(path: string): string;
}

/** The sound of the word on screen. */
export class WordSound {
  private path = '';
  private waiting?: ReturnType<typeof setTimeout>;

  constructor(
    private tools: SoundTools,
    /** Counts the seconds of listening. */
    private counter: { start(): void; stop(): void },
  ) {}

  /** Another word has come, and is heard by itself after so many milliseconds. */
  take(path: string, wait = 0) {
    this.stop();
    this.path = path;
    if (wait) this.waiting = setTimeout(this.play, wait);
    else this.play();
  }

  /** From its beginning. */
  play = () => {
    this.stop();
    if (!this.path) return;
    this.tools.sound.play({
      url: this.tools.getFileUrl(this.path),
      counter: this.counter,
      onLoadError: (error) => console.warn('加载音频失败:', error),
    });
  };

  toggle = () => {
    if (!this.tools.sound.toggle()) this.play();
  };

  stop = () => {
    clearTimeout(this.waiting);
    this.tools.sound.stop();
  };
}
