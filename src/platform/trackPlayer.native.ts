import { type AudioPlaylist, type AudioPlaylistStatus, createAudioPlaylist } from 'expo-audio';
import { switchToPlayback } from './audioMode';
import type { RemoteButton, Track } from './backgroundPlayer.types';
import { fileAddress } from './fileAddress';
import { files } from './files';
import type { TrackEvents, TrackPlayer } from './trackQueue';
import { toWav } from './wav';

/** Milliseconds between two reports of the playlist. */
const INTERVAL = 250;
/** Seconds before its end from which a track counts as played; at double speed a report is half a second old. */
const NEAR_END = 0.75;
/** The track's place in the playlist, between two silences. */
const TRACK = 1;

/**
 * expo-audio obeys the lock screen's buttons itself and tells nobody. What it did shows in the reports of its
 * playlist: a pause that the app didn't ask for, or a step from the track onto one of the silences around it. The
 * silence behind the track also keeps iOS from putting the app to sleep before it has opened the next one.
 */
export class SystemTrackPlayer implements TrackPlayer {
  private playlist?: AudioPlaylist;
  private silence = `${files.caches}/silence.wav`;
  private events?: TrackEvents;
  private buttons: RemoteButton[] = [];
  private rate = 1;
  /** What the app asked for, and whether the playlist has since reported that it does so. */
  private wanted = { playing: false, seen: false };
  /** Whether the playlist stands at the track, and not yet or no longer at a silence. */
  private atTrack = false;
  private ended = false;
  private last = { position: 0, duration: 0 };

  async setUp(events: TrackEvents) {
    this.events = events;
    await files.writeBytes(this.silence, toWav([new Uint8Array(32_000)], 8_000));
    await switchToPlayback();
  }

  /** The notification takes its colour from the system, and goes with the app when that is killed. */
  updateOptions({ buttons }: { buttons: RemoteButton[] }) {
    this.buttons = buttons;
  }

  async open({ url, title, artist, album, artwork }: Track) {
    const former = this.playlist;
    const silence = fileAddress(this.silence);
    const playlist = createAudioPlaylist({
      sources: [silence, fileAddress(url), silence],
      updateInterval: INTERVAL,
    });
    this.playlist = playlist;
    this.last = { position: 0, duration: 0 };
    this.atTrack = false;
    this.ended = false;
    this.want(false);
    playlist.addListener('playlistStatusUpdate', (status) => {
      if (this.playlist === playlist) this.follow(status);
    });
    playlist.skipTo(TRACK);
    playlist.playbackRate = this.rate;
    playlist.setActiveForLockScreen(
      true,
      { title, artist, albumTitle: album, artworkUrl: artwork },
      {
        showNextTrack: this.buttons.includes('next'),
        showPreviousTrack: this.buttons.includes('previous'),
      },
    );
    former?.pause();
    // Android would end the notification, and with it the right to play, before the new playlist has taken it over.
    if (former) setTimeout(discard, 1000, former);
  }

  private want(playing: boolean) {
    this.wanted = { playing, seen: false };
  }

  private follow(status: AudioPlaylistStatus) {
    const { currentIndex, currentTime, duration, playing, isBuffering, isLoaded } = status;
    if ('error' in status) return this.events?.onStatus('error');
    if (currentIndex !== TRACK) return this.leave(currentIndex);
    this.atTrack = true;
    this.last = { position: currentTime, duration };

    if (playing === this.wanted.playing) this.wanted.seen = true;
    else if (this.wanted.seen && !isBuffering) {
      this.wanted.playing = playing;
      this.events?.onButton(playing ? 'play' : 'pause');
    }
    if (playing) this.events?.onStatus('playing');
    else if (isBuffering || !isLoaded) this.events?.onStatus('loading');
    else this.events?.onStatus(currentTime > 0 ? 'paused' : 'ready');
  }

  private leave(index: number) {
    if (!this.atTrack) return;
    this.atTrack = false;
    const { position, duration } = this.last;
    if (index > TRACK && duration - position < NEAR_END) {
      this.ended = true;
      this.last.position = duration;
      this.events?.onEnd();
      return;
    }
    this.seek(position);
    this.events?.onButton(index > TRACK ? 'next' : 'previous');
  }

  async play() {
    if (this.ended) this.seek(0);
    this.want(true);
    this.playlist?.play();
  }

  pause() {
    this.want(false);
    this.playlist?.pause();
  }

  seek(seconds: number) {
    this.ended = false;
    if (!this.atTrack) this.playlist?.skipTo(TRACK);
    void this.playlist?.seekTo(seconds);
  }

  setRate(rate: number) {
    this.rate = rate;
    if (this.playlist) this.playlist.playbackRate = rate;
  }

  position = () => (this.atTrack && this.playlist ? this.playlist.currentTime : this.last.position);
  duration = () => this.last.duration;

  close() {
    if (this.playlist) discard(this.playlist);
    this.playlist = undefined;
  }
}

function discard(playlist: AudioPlaylist) {
  playlist.destroy();
  // Only `release` ends the playlist's sound and frees its memory.
  playlist.release();
}
