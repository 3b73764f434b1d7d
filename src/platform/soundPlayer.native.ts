import { type AudioPlayer, type AudioStatus, createAudioPlayer } from 'expo-audio';
import { Platform } from 'react-native';
import { switchToPlayback } from './audioMode';
import { fileAddress } from './fileAddress';
import { files } from './files';
import type { Sound, SoundPlayer, SoundSource } from './soundPlayer.types';

const addressOf = ({ url, basePath }: SoundSource) => fileAddress(basePath ? `${basePath}/${url}` : url);

class PhoneSound implements Sound {
  private player: AudioPlayer;
  private onLoaded?: (error?: Error) => void;
  private onEnd?: (finished: boolean) => void;
  private atEnd = false;

  constructor(source: SoundSource, onLoaded: (error?: Error) => void) {
    this.onLoaded = onLoaded;
    this.player = createAudioPlayer(source.url ? addressOf(source) : null);
    this.player.addListener('playbackStatusUpdate', (status) => this.follow(status));
    if (!source.url) queueMicrotask(() => this.tellLoaded(new Error('There is no sound to play')));
  }

  private follow({ isLoaded, didJustFinish, error }: AudioStatus) {
    if (error) this.tellLoaded(new Error(error));
    else if (isLoaded) this.tellLoaded();
    if (!error && !didJustFinish) return;
    this.atEnd = true;
    const tell = this.onEnd;
    this.onEnd = undefined;
    tell?.(didJustFinish);
  }

  private tellLoaded(error?: Error) {
    const tell = this.onLoaded;
    this.onLoaded = undefined;
    tell?.(error);
  }

  duration = () => this.player.duration;
  position = () => this.player.currentTime;

  play(onEnd = this.onEnd) {
    this.onEnd = onEnd;
    if (this.atEnd) this.seek(0);
    this.player.play();
  }

  pause() {
    this.player.pause();
  }

  seek(seconds: number) {
    this.atEnd = false;
    void this.player.seekTo(seconds);
  }

  /** Neither system's player amplifies a sound beyond its own loudness. */
  setVolume(volume: number) {
    this.player.volume = Math.min(Math.max(volume, 0), 1);
  }

  setSpeed(rate: number) {
    this.player.setPlaybackRate(rate);
  }

  release() {
    this.onLoaded = undefined;
    this.onEnd = undefined;
    // `remove` would let the sound play on until the memory is tidied up.
    this.player.release();
  }
}

export const soundPlayer: SoundPlayer = {
  documentsBase: files.documents,
  load: (source, onLoaded) => new PhoneSound(source, onLoaded),
  async restorePlayback() {
    if (Platform.OS === 'ios') await switchToPlayback();
  },
};
