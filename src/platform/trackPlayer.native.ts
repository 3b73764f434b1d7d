import { type AudioPlaylist, createAudioPlaylist } from 'expo-audio';
import { switchToPlayback } from './audioMode';
import type { RemoteButton, Track } from './backgroundPlayer.types';
import type { TrackEvents, TrackPlayer } from './createBackgroundPlayer';
import { fileAddress } from './fileAddress';
import { files } from './files';
import { toWav } from './wav';

/** Milliseconds between two reports of the playlist. */
const INTERVAL = 250;
/** Seconds before its end from which a track counts as played; at double speed a report is half a second old. */
const NEAR_END = 0.75;
/** Seconds around its end: there a looping track stands still for a moment on iOS, and then begins anew. */
const TURN = 0.1;
/** Seconds of silence around the track. The next one must have come by their end: a slow network takes its time. */
const SILENCE = 10;
/** The track's place in the playlist, between two silences. */
const TRACK = 1;
/** Milliseconds after which the notification has gone over to the next playlist. */
const TAKEOVER = 1000;

/**
 * expo-audio obeys the lock screen's buttons itself and tells nobody. What it did shows in the reports of its
 * playlist: a pause that the app didn't ask for, or a step from the track onto one of the silences around it. The
 * silence behind the track also keeps the phone from putting the app to sleep before it has opened the next one.
 *
 * The next track takes the place of the one before while the playlist goes on: with the screen off Android might not
 * let another one begin.
 */
export class SystemTrackPlayer implements TrackPlayer {
  private playlist?: AudioPlaylist;
  /** Playlists that an unplayable track had stopped for good, and when they were replaced. */
  private former: { playlist: AudioPlaylist; since: number }[] = [];
  private isBroken = false;
  private silence = `${files.caches}/silence.wav`;
  private events?: TrackEvents;
  private buttons: RemoteButton[] = [];
  private rate = 1;
  private isLooping = false;
  /** What the app asked for, and whether the playlist has since reported that it does so. */
  private wanted = { playing: false, seen: false };
  /** While the app is told that the phone has played or paused by itself. */
  private isTelling = false;
  /** Whether the playlist stands at the track, and not yet or no longer at a silence. */
  private atTrack = false;
  private isLoaded = false;
  /** The place that the track is on its way to. iOS forgets one that it is told before the track has loaded. */
  private from?: number;
  private ended = false;
  private last = { position: 0, duration: 0 };

  async setUp(events: TrackEvents) {
    this.events = events;
    await files.writeBytes(this.silence, toWav([new Uint8Array(SILENCE * 16_000)], 8_000));
  }

  /** The notification takes its colour from the system, and goes with the app when that is killed. */
  updateOptions({ buttons }: { buttons: RemoteButton[] }) {
    this.buttons = buttons;
  }

  async open({ url, title, artist, album, artwork }: Track) {
    const uri = fileAddress(url);
    const lines = { title, artist, albumTitle: album, artworkUrl: artwork };
    this.last = { position: 0, duration: 0 };
    this.want(this.wanted.playing);
    if (this.playlist && !this.isBroken) {
      this.playlist.insert({ uri }, TRACK + 1);
      this.playlist.remove(TRACK);
      this.enterTrack();
      this.playlist.updateLockScreenMetadata(lines);
    } else {
      this.create(uri).setActiveForLockScreen(true, lines, {
        showNextTrack: this.buttons.includes('next'),
        showPreviousTrack: this.buttons.includes('previous'),
      });
    }
    // Each time: a film that was watched since lets other sounds mix in, and iOS then shows no buttons.
    await switchToPlayback();
  }

  private create(uri: string) {
    const { playlist: former } = this;
    const silence = fileAddress(this.silence);
    const playlist = createAudioPlaylist({
      sources: [silence, uri, silence],
      updateInterval: INTERVAL,
      loop: this.isLooping ? 'single' : 'none',
    });
    this.playlist = playlist;
    this.isBroken = false;
    playlist.addListener('playlistStatusUpdate', (status) => {
      if (this.playlist === playlist) this.follow(playlist, 'error' in status);
    });
    this.enterTrack();
    playlist.playbackRate = this.rate;
    if (former) this.former.push({ playlist: former, since: Date.now() });
    return playlist;
  }

  private want(playing: boolean) {
    this.wanted = { playing, seen: false };
  }

  /** iOS loads the track anew whenever it is entered. */
  private enterTrack(from?: number) {
    this.atTrack = false;
    this.isLoaded = false;
    this.ended = false;
    this.from = from;
    this.playlist?.skipTo(TRACK);
  }

  private follow({ currentStatus }: AudioPlaylist, isBroken: boolean) {
    this.freeFormer();
    if (isBroken) {
      this.isBroken = true;
      return this.events?.onStatus('error');
    }
    // Not what the report says: it may have been under way since the track before.
    const { currentIndex, currentTime, duration, isBuffering, isLoaded } = currentStatus;
    if (currentIndex !== TRACK) return this.leave(currentIndex);
    this.atTrack = true;
    if (isLoaded && !this.isLoaded) {
      this.isLoaded = true;
      void this.begin();
    }
    const { last } = this;
    this.last = { position: currentTime, duration };
    const isAnew =
      this.isLooping &&
      this.from === undefined &&
      currentTime < last.position &&
      last.duration - last.position < NEAR_END;

    const isTurning = this.isLooping && currentTime > 0 && Math.abs(duration - currentTime) < TURN;
    const playing = currentStatus.playing || (isTurning && this.wanted.playing);
    if (playing === this.wanted.playing) this.wanted.seen = true;
    else if (this.wanted.seen && !isBuffering && this.from === undefined) {
      this.wanted.playing = playing;
      this.isTelling = true;
      this.events?.onButton(playing ? 'play' : 'pause');
      this.isTelling = false;
    }
    if (isAnew) this.events?.onEnd();
    else if (playing) this.events?.onStatus('playing');
    else if (isBuffering || !isLoaded) this.events?.onStatus('loading');
    else this.events?.onStatus(currentTime > 0 ? 'paused' : 'ready');
  }

  private leave(index: number) {
    if (!this.atTrack) return;
    this.atTrack = false;
    const { position, duration } = this.last;
    // iOS passes over a track that it can't load, and says nothing.
    if (index > TRACK && !this.isLoaded) return this.events?.onStatus('error');
    // A looping track never goes on by itself.
    if (index > TRACK && !this.isLooping && duration - position < NEAR_END) {
      this.ended = true;
      this.last.position = duration;
      this.events?.onEnd();
      return;
    }
    this.playlist?.pause();
    this.want(this.wanted.playing);
    this.enterTrack(position);
    this.events?.onButton(index > TRACK ? 'next' : 'previous');
  }

  /** Goes to the wanted place, and plays only then: nothing before it is heard. */
  private async begin() {
    const { playlist, from } = this;
    if (from === undefined) return;
    // It fails when the playlist is closed meanwhile.
    await playlist?.seekTo(from).catch(() => {});
    if (playlist !== this.playlist || from !== this.from) return;
    this.from = undefined;
    this.last.position = from;
    if (this.wanted.playing) playlist?.play();
  }

  async play() {
    if (this.ended) this.enterTrack();
    this.want(true);
    if (this.from === undefined) this.playlist?.play();
  }

  pause() {
    // The phone may have paused only for a call. Told to pause as well, it would stay silent after it.
    if (this.isTelling) return;
    this.want(false);
    this.playlist?.pause();
    // The lock screen's button would find only the silence behind the track.
    if (this.ended) this.enterTrack();
  }

  seek(seconds: number) {
    if (this.ended) return this.enterTrack(seconds);
    this.from = seconds;
    if (this.isLoaded) void this.begin();
  }

  setRate(rate: number) {
    this.rate = rate;
    if (this.playlist) this.playlist.playbackRate = rate;
  }

  setLooping(isLooping: boolean) {
    this.isLooping = isLooping;
    if (this.playlist) this.playlist.loop = isLooping ? 'single' : 'none';
  }

  position = () =>
    this.from ?? (this.atTrack && this.playlist ? this.playlist.currentTime : this.last.position);
  duration = () => this.last.duration;

  close() {
    if (this.playlist) discard(this.playlist);
    this.playlist = undefined;
    this.from = undefined;
    this.want(false);
    this.freeFormer(Number.POSITIVE_INFINITY);
  }

  /** Too early, Android would end the notification, and with it the right to play. Its timers stop with the screen. */
  private freeFormer(now = Date.now()) {
    const due = this.former.filter(({ since }) => now - since >= TAKEOVER);
    if (!due.length) return;
    this.former = this.former.filter((each) => !due.includes(each));
    for (const { playlist } of due) discard(playlist);
  }
}

function discard(playlist: AudioPlaylist) {
  playlist.destroy();
  // Only `release` ends the playlist's sound and frees its memory.
  playlist.release();
}
