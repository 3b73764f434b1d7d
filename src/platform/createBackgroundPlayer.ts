import type {
  BackgroundPlayer,
  BackgroundPlayerOptions,
  BackgroundPlayerState,
  PlaybackService,
  RemoteButton,
  Track,
} from './backgroundPlayer.types';

type TrackStatus = 'loading' | 'ready' | 'playing' | 'paused' | 'error';

export interface TrackEvents {
  /** Comes at each change, and again and again while the track plays. */
  onStatus(status: TrackStatus): void;
  onEnd(): void;
  onButton(button: RemoteButton): void;
}

/** The part that differs between phone and browser. */
export interface TrackPlayer {
  setUp(events: TrackEvents): Promise<void>;
  updateOptions(options: BackgroundPlayerOptions): void;
  /** Puts a track in place of the one before. */
  open(track: Track): Promise<void>;
  close(): void;
  play(): Promise<void>;
  pause(): void;
  seek(seconds: number): void;
  setRate(rate: number): void;
  setLooping(isLooping: boolean): void;
  position(): number;
  duration(): number;
}

type Permission = Pick<BackgroundPlayer, 'hasNotificationPermission' | 'requestNotificationPermission'>;

/** The service and the listeners above a platform's player, whose code loads with the set-up. */
export function createBackgroundPlayer(
  loadPlayer: () => Promise<TrackPlayer>,
  permission: Permission,
): BackgroundPlayer {
  let loaded: TrackPlayer | undefined;
  let track: Track | undefined;
  let status: BackgroundPlayerState['status'] = 'none';
  let service: (() => Promise<PlaybackService>) | undefined;
  const stateListeners = new Set<(state: BackgroundPlayerState) => void>();
  const buttonListeners = new Set<{ button: RemoteButton; listener: () => void }>();

  function player() {
    if (!loaded) throw new Error('The background player is not set up');
    return loaded;
  }

  const state = (): BackgroundPlayerState => ({
    status,
    trackId: track?.id ?? null,
    position: track ? player().position() : 0,
    duration: track ? player().duration() : 0,
  });

  function report(next: BackgroundPlayerState['status']) {
    status = next;
    for (const listener of Array.from(stateListeners)) listener(state());
  }

  const events: TrackEvents = {
    onStatus: (next) => track && report(next),
    onEnd: () => track && report('ended'),
    onButton(button) {
      for (const entry of Array.from(buttonListeners)) if (entry.button === button) entry.listener();
    },
  };

  return {
    ...permission,
    registerPlaybackService(factory) {
      service = factory;
    },
    async setUp() {
      loaded = await loadPlayer();
      await loaded.setUp(events);
      const run = await service?.();
      await run?.();
    },
    async updateOptions(options) {
      player().updateOptions(options);
    },
    onRemoteButton(button, listener) {
      const entry = { button, listener };
      buttonListeners.add(entry);
      return () => {
        buttonListeners.delete(entry);
      };
    },
    async load(next) {
      const opened = player().open(next);
      track = next;
      report('loading');
      await opened;
    },
    play: async () => player().play(),
    async pause() {
      player().pause();
    },
    async seek(seconds) {
      player().seek(seconds);
    },
    async setRate(rate) {
      player().setRate(rate);
    },
    async setLooping(isLooping) {
      player().setLooping(isLooping);
    },
    async reset() {
      track = undefined;
      loaded?.close();
      report('none');
    },
    state,
    onState(listener) {
      stateListeners.add(listener);
      return () => {
        stateListeners.delete(listener);
      };
    },
  };
}
