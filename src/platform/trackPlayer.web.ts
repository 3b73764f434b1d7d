import type { RemoteButton, Track } from './backgroundPlayer.types';
import type { TrackEvents, TrackPlayer } from './trackQueue';

const ACTIONS: Record<RemoteButton, MediaSessionAction> = {
  play: 'play',
  pause: 'pause',
  next: 'nexttrack',
  previous: 'previoustrack',
};

/** An audio element, with the browser's media session for the buttons of keyboards and headphones. */
export class SystemTrackPlayer implements TrackPlayer {
  private audio = new Audio();
  private buttons: RemoteButton[] = [];
  private onButton: TrackEvents['onButton'] = () => {};

  async setUp({ onStatus, onEnd, onButton }: TrackEvents) {
    const { audio } = this;
    this.onButton = onButton;
    audio.oncanplay = () => {
      if (audio.paused) onStatus(audio.played.length ? 'paused' : 'ready');
    };
    audio.onwaiting = () => onStatus('loading');
    audio.onplaying = () => onStatus('playing');
    audio.onpause = () => {
      if (!audio.ended) onStatus('paused');
    };
    audio.onended = onEnd;
    audio.onerror = () => onStatus('error');
  }

  updateOptions({ buttons }: { buttons: RemoteButton[] }) {
    this.buttons = buttons;
  }

  open({ url, title, artist, album, artwork }: Track) {
    this.audio.src = url;
    navigator.mediaSession.metadata = new MediaMetadata({
      title,
      artist,
      album,
      artwork: artwork ? [{ src: artwork }] : [],
    });
    for (const button of this.buttons) {
      navigator.mediaSession.setActionHandler(ACTIONS[button], () => this.onButton(button));
    }
  }

  close() {
    this.audio.pause();
    this.audio.removeAttribute('src');
    this.audio.load();
    navigator.mediaSession.metadata = null;
    for (const action of Object.values(ACTIONS)) navigator.mediaSession.setActionHandler(action, null);
  }

  play = () => this.audio.play();
  pause = () => this.audio.pause();
  seek = (seconds: number) => {
    this.audio.currentTime = seconds;
  };
  setRate = (rate: number) => {
    this.audio.defaultPlaybackRate = rate;
    this.audio.playbackRate = rate;
  };
  position = () => this.audio.currentTime;
  duration = () => (Number.isFinite(this.audio.duration) ? this.audio.duration : 0);
}
