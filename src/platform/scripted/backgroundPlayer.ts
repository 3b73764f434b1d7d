import type { BackgroundPlayerOptions, Track } from '../backgroundPlayer.types';
import { createBackgroundPlayer, type TrackEvents, type TrackPlayer } from '../createBackgroundPlayer';

/** The track that a test moves on: `events` tells the queue above what the sound does and which button was pressed. */
export class ScriptedTrackPlayer implements TrackPlayer {
  events!: TrackEvents;
  options?: BackgroundPlayerOptions;
  track?: Track;
  at = 0;
  length = 60;
  rate = 1;
  isLooping = false;
  /** Makes the next set-up or start fail. */
  fault?: Error;

  setUp = async (events: TrackEvents) => {
    if (this.fault) throw this.fault;
    this.events = events;
  };
  updateOptions = (options: BackgroundPlayerOptions) => {
    this.options = options;
  };
  open = async (track: Track) => {
    this.track = track;
    this.at = 0;
  };
  close = () => {
    this.track = undefined;
  };
  play = async () => {
    if (this.fault) throw this.fault;
    this.events.onStatus('playing');
  };
  pause = () => this.events.onStatus('paused');
  seek = (seconds: number) => {
    this.at = seconds;
  };
  setRate = (rate: number) => {
    this.rate = rate;
  };
  setLooping = (isLooping: boolean) => {
    this.isLooping = isLooping;
  };
  position = () => this.at;
  duration = () => this.length;
}

/** A player of one's own, with the track that it plays. */
export function scriptedPlayer() {
  const tracks = new ScriptedTrackPlayer();
  const player = createBackgroundPlayer(async () => tracks, {
    hasNotificationPermission: async () => true,
    requestNotificationPermission: async () => true,
  });
  return { tracks, player };
}

/** Those of the pages. */
export const { tracks: trackPlayer, player: backgroundPlayer } = scriptedPlayer();
