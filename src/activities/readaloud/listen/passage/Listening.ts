import { Store } from '@/base/Store';
import { Turn } from '@/base/Turn';
import type { BackgroundPlayer, BackgroundPlayerState, Track } from '@/platform/backgroundPlayer.types';

interface ListeningView {
  /** Also while the sound loads. */
  isPlaying: boolean;
  /** The passage has come to its end once, or there is nothing to hear. */
  isHeard: boolean;
  isLooping: boolean;
  speed: number;
  /** Milliseconds. */
  position: number;
  total: number;
  /** The sentence that is heard. */
  marked?: number;
  /** Seconds until the sound stops by itself; 0 without a timer. */
  sleep: number;
}

interface ListeningParts {
  player: Pick<
    BackgroundPlayer,
    'load' | 'play' | 'pause' | 'seek' | 'setRate' | 'reset' | 'state' | 'onState'
  >;
  /** Sets the player up. */
  ready(): Promise<void>;
  /** Absent in a passage that has no recording. */
  track?: Track;
  /** Where each sentence ends in the recording, in ms. */
  ends: readonly number[];
  /** The recording's length, as far as it is known before it loads. */
  length: number;
}

/** In the order in which the pupil goes through them. */
const SPEEDS = [0.8, 1, 1.2, 1.5];
/** Milliseconds between two looks at the player. */
const PACE = 100;
/** The first tone of a sentence comes a little after its beginning. */
const LEAD = 100;
/** Where the passage begins anew, in ms. */
const ANEW = 300;

const ignore = () => {};

/** A whole passage on the background player. Whoever stops, closes or starts anew also stops what is still loading. */
export class Listening extends Store<ListeningView> {
  private turn = new Turn();
  private isLoaded = false;
  private poll?: ReturnType<typeof setInterval>;
  private bedtime?: ReturnType<typeof setInterval>;

  constructor(private parts: ListeningParts) {
    const { track, length, ends } = parts;
    super({
      isPlaying: false,
      isHeard: !track,
      isLooping: true,
      speed: 1,
      position: 0,
      total: Math.max(length, ends.at(-1) ?? 0),
      sleep: 0,
    });
  }

  /** Plays from the beginning. Returns how to close. */
  open = () => {
    const forget = this.parts.player.onState(this.follow);
    void this.start();
    return () => {
      forget();
      clearInterval(this.bedtime);
      this.end();
    };
  };

  play = () => {
    if (!this.isLoaded) void this.start();
    else void this.run(this.turn.next());
  };

  pause = () => {
    this.turn.next();
    this.rest();
    this.parts.player.pause().catch(ignore);
  };

  toggle = () => (this.current().isPlaying ? this.pause() : this.play());

  /** A tap on a sentence plays on from it. */
  clickPlay = (sentence: number) => {
    const { track, ends } = this.parts;
    if (!track || sentence === this.current().marked) return;
    const position = (ends[sentence - 1] ?? 0) + LEAD;
    this.update({ position, marked: sentence });
    if (!this.isLoaded) {
      void this.start(position);
      return;
    }
    this.parts.player.seek(position / 1000).catch(ignore);
    if (!this.current().isPlaying) this.play();
  };

  onChangeSpeed = () => {
    const speed = SPEEDS[(SPEEDS.indexOf(this.current().speed) + 1) % SPEEDS.length] ?? 1;
    this.update({ speed });
    if (this.isLoaded) this.parts.player.setRate(speed).catch(ignore);
  };

  toggleLoop = () => this.update({ isLooping: !this.current().isLooping });

  /** Stops the sound after so many seconds, also with the screen off; 0 takes the timer away. */
  startCountDown = (seconds: number) => {
    clearInterval(this.bedtime);
    this.update({ sleep: seconds });
    if (!seconds) return;
    // By the clock: a phone in a pocket counts late.
    const until = Date.now() + seconds * 1000;
    this.bedtime = setInterval(() => {
      const left = Math.max(0, Math.round((until - Date.now()) / 1000));
      this.update({ sleep: left });
      if (left) return;
      clearInterval(this.bedtime);
      this.end();
    }, 1000);
  };

  private async start(position = 0) {
    const { player, track, ready } = this.parts;
    if (!track) return;
    const isWanted = this.turn.next();
    this.isLoaded = false;
    this.update({ isPlaying: true, position });
    try {
      await ready();
      if (!isWanted()) return;
      await player.load([track]);
      if (!isWanted()) return;
      await player.setRate(this.current().speed);
      if (position) await player.seek(position / 1000);
    } catch {
      if (isWanted()) this.fail();
      return;
    }
    if (!isWanted()) return;
    this.isLoaded = true;
    await this.run(isWanted);
  }

  private async run(isWanted: () => boolean) {
    this.update({ isPlaying: true });
    clearInterval(this.poll);
    this.poll = setInterval(this.look, PACE);
    // A browser may refuse to play before the first touch.
    await this.parts.player.play().catch(() => isWanted() && this.rest());
  }

  private look = () => {
    const { position, duration } = this.parts.player.state();
    const now = Math.round(position * 1000);
    const marked = this.parts.ends.findIndex((end) => now < end);
    this.update({
      position: now,
      total: Math.max(this.current().total, Math.round(duration * 1000), now),
      marked: marked < 0 ? undefined : marked,
    });
  };

  private follow = ({ status, trackId }: BackgroundPlayerState) => {
    if (trackId !== this.parts.track?.id) return;
    if (status === 'error') this.fail();
    if (status !== 'ended' || !this.current().isPlaying) return;
    this.update({ isHeard: true });
    if (this.current().isLooping) {
      this.parts.player.seek(ANEW / 1000).catch(ignore);
      void this.run(this.turn.next());
    } else {
      this.rest();
      this.update({ position: this.current().total });
    }
  };

  /** Without the sound the pupil goes on all the same. */
  private fail() {
    this.isLoaded = false;
    this.rest();
    this.update({ isHeard: true });
  }

  private rest() {
    clearInterval(this.poll);
    this.update({ isPlaying: false });
  }

  /** The player lets go of the passage; the next start loads it anew. */
  private end() {
    this.turn.next();
    this.isLoaded = false;
    this.rest();
    this.parts.player.reset().catch(ignore);
  }
}
