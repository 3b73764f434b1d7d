import { deferred } from '@/base/deferred';
import type { Sound, SoundPlayer } from '@/platform/soundPlayer.types';

/** Milliseconds after which whoever waits goes on without a sound. */
const LONGEST_LOADING = 4000;

/** Short sounds that must start at once: they are loaded ahead, and play from their beginning each time. */
export class ReadySounds {
  private sounds = new Map<string, { sound: Sound; isLoaded: boolean; loading: Promise<void> }>();

  constructor(
    private player: Pick<SoundPlayer, 'load'>,
    private prepareSoundPlayback: () => Promise<void>,
  ) {}

  /** Resolves once each of these addresses is ready or given up. What is there already isn't loaded again. */
  load = async (urls: readonly string[]): Promise<void> => {
    await Promise.all(urls.map((url) => this.sounds.get(url)?.loading ?? this.loadOne(url)));
  };

  isReady = (url: string): boolean => this.sounds.get(url)?.isLoaded ?? false;

  /** Whether the sound was there to be played. */
  play = (url: string): boolean => {
    const { sound, isLoaded } = this.sounds.get(url) ?? {};
    if (!sound || !isLoaded) return false;
    void this.prepareSoundPlayback();
    sound.pause();
    sound.seek(0);
    sound.play();
    return true;
  };

  stop = () => {
    for (const { sound, isLoaded } of this.sounds.values()) if (isLoaded) sound.pause();
  };

  /** Frees their memory. To be heard again, they must be loaded again. */
  release = () => {
    for (const { sound } of this.sounds.values()) sound.release();
    this.sounds.clear();
  };

  private loadOne(url: string): Promise<void> {
    const { promise: loading, resolve } = deferred();
    const finish = (error?: Error) => {
      clearTimeout(timer);
      resolve();
      // The sound may have been released in the meantime.
      if (this.sounds.get(url) !== entry || entry.isLoaded) return;
      entry.isLoaded = !error;
      if (!error) return;
      console.warn('预加载音频失败', error);
      entry.sound.release();
      this.sounds.delete(url);
    };
    const timer = setTimeout(() => finish(new Error('It took too long')), LONGEST_LOADING);
    const entry = { sound: this.player.load({ url, basePath: '' }, finish), isLoaded: false, loading };
    this.sounds.set(url, entry);
    return loading;
  }
}
