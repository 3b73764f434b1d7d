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
  onStatus(status: TrackStatus): void;
  onEnd(): void;
  onButton(button: RemoteButton): void;
}

/** Plays one track, and knows of no other. */
export interface TrackPlayer {
  setUp(events: TrackEvents): Promise<void>;
  updateOptions(options: BackgroundPlayerOptions): void;
  /** Puts a track in place of the one before, paused. */
  open(track: Track): Promise<void>;
  close(): void;
  play(): Promise<void>;
  pause(): void;
  seek(seconds: number): void;
  setRate(rate: number): void;
  position(): number;
  duration(): number;
}

type Permission = Pick<BackgroundPlayer, 'hasNotificationPermission' | 'requestNotificationPermission'>;

/** The queue, the service and the listeners above a platform's player, whose code loads with the set-up. */
export function trackQueue(loadPlayer: () => Promise<TrackPlayer>, permission: Permission): BackgroundPlayer {
  let loaded: TrackPlayer | undefined;
  let tracks: Track[] = [];
  let index = 0;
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
    trackId: tracks[index]?.id ?? null,
    position: status === 'none' ? 0 : player().position(),
    duration: status === 'none' ? 0 : player().duration(),
  });

  function change(next: BackgroundPlayerState['status']) {
    status = next;
    for (const listener of stateListeners) listener(state());
  }

  async function open(at: number) {
    const track = tracks[at];
    if (!track) return;
    index = at;
    change('loading');
    await player().open(track);
  }

  const events: TrackEvents = {
    onStatus(next) {
      if (tracks.length && next !== status) change(next);
    },
    onEnd() {
      if (!tracks[index + 1]) return change('ended');
      open(index + 1)
        .then(() => player().play())
        .catch(() => events.onStatus('error'));
    },
    onButton(button) {
      for (const entry of buttonListeners) if (entry.button === button) entry.listener();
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
      tracks = next;
      await open(0);
    },
    play: async () => player().play(),
    async pause() {
      player().pause();
    },
    async seek(seconds) {
      player().seek(seconds);
    },
    async skipTo(at) {
      const isPlaying = status === 'playing';
      await open(at);
      if (isPlaying) await player().play();
    },
    async setRate(rate) {
      player().setRate(rate);
    },
    async reset() {
      tracks = [];
      loaded?.close();
      change('none');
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
