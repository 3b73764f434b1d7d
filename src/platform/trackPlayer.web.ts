import type { RemoteButton, Track } from './backgroundPlayer.types';
import type { TrackEvents, TrackPlayer } from './createBackgroundPlayer';
import { openSoundFile, ownFile } from './soundFile';

const ACTIONS: Record<RemoteButton, MediaSessionAction> = {
  play: 'play',
  pause: 'pause',
  next: 'nexttrack',
  previous: 'previoustrack',
};

/** An audio element, with the browser's media session for the buttons of keyboards and headphones. */
export class SystemTrackPlayer implements TrackPlayer {
  private audio = new Audio();
  private track?: Track;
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
    audio.ontimeupdate = () => {
      // It also tells that a new sound, which may have none, begins at 0.
      if (!audio.paused && audio.readyState >= audio.HAVE_CURRENT_DATA) onStatus('playing');
    };
    audio.onpause = () => {
      if (!audio.ended) onStatus('paused');
    };
    audio.onended = onEnd;
    audio.onerror = () => onStatus('error');
  }

  updateOptions({ buttons }: { buttons: RemoteButton[] }) {
    this.buttons = buttons;
  }

  async open(track: Track) {
    const { url, title, artist, album, artwork } = track;
    this.track = track;
    navigator.mediaSession.metadata = new MediaMetadata({
      title,
      artist,
      album,
      artwork: artwork ? [{ src: artwork }] : [],
    });
    for (const button of this.buttons) {
      navigator.mediaSession.setActionHandler(ACTIONS[button], () => this.onButton(button));
    }
    this.audio.pause();
    const path = ownFile(url);
    const address = path ? await openSoundFile(path) : url;
    URL.revokeObjectURL(this.audio.src);
    if (this.track === track) this.audio.src = address;
  }

  close() {
    this.track = undefined;
    this.audio.pause();
    URL.revokeObjectURL(this.audio.src);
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
  /** A browser keeps the sound that it has played. */
  setLooping() {}
  position = () => this.audio.currentTime;
  duration = () => (Number.isFinite(this.audio.duration) ? this.audio.duration : 0);
}
