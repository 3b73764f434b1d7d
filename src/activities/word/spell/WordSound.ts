import type { OneSound } from '@/speech/sound';

export interface SoundTools {
  sound: Pick<OneSound, 'play' | 'toggle' | 'stop'>;
  /** The address of a path in the file storage. */
  getFileUrl(path: string): string;
  /** A file of the phone for an address, or the address itself. */
  cachedAudio(url: string): Promise<string>;
}

/** The sound of the word on screen. */
export class WordSound {
  private path = '';
  /** Raised by each stop: a sound that was asked for before stays silent. */
  private hearing = 0;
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
    else void this.play();
  }

  /** From its beginning. */
  play = async () => {
    this.stop();
    if (!this.path) return;
    const { hearing, counter, tools } = this;
    const address = tools.getFileUrl(this.path);
    const url = await tools.cachedAudio(address);
    if (hearing !== this.hearing) return;
    const fail = (error: Error) => console.warn('加载音频失败:', error);
    const playAddress = () => tools.sound.play({ url: address, counter, onLoadError: fail });
    // A file on the phone may be damaged.
    if (url === address) playAddress();
    else tools.sound.play({ url, counter, onLoadError: playAddress });
  };

  toggle = () => {
    if (!this.tools.sound.toggle()) void this.play();
  };

  stop = () => {
    this.hearing++;
    clearTimeout(this.waiting);
    this.tools.sound.stop();
  };
}
