export interface Track {
  id: string;
  url: string;
  title: string;
  artist: string;
  album?: string;
  artwork?: string;
}

export interface BackgroundPlayerState {
  status: 'none' | 'loading' | 'ready' | 'playing' | 'paused' | 'ended' | 'error';
  /** The track in front, or null with an empty queue. */
  trackId: string | null;
  /** Seconds. */
  position: number;
  /** Seconds; 0 while unknown. */
  duration: number;
}

export type RemoteButton = 'play' | 'pause' | 'next' | 'previous';

/** Runs while the screen is off; it installs the listeners of the remote buttons. */
export type PlaybackService = () => void | Promise<void>;

export interface BackgroundPlayerOptions {
  pauseWhenAppIsKilled: boolean;
  /** In the order in which the lock screen shows them. */
  buttons: RemoteButton[];
  /** 0xAARRGGBB, Android only. */
  notificationColor: number;
}

/** Plays a queue that goes on with the screen off and is steered from the lock screen and the notification. */
export interface BackgroundPlayer {
  /** The factory's code loads when the player first starts its service. */
  registerPlaybackService(factory: () => Promise<PlaybackService>): void;
  /** Android 13 and later ask before a notification may show. */
  hasNotificationPermission(): Promise<boolean>;
  requestNotificationPermission(): Promise<boolean>;
  setUp(): Promise<void>;
  updateOptions(options: BackgroundPlayerOptions): Promise<void>;
  onRemoteButton(button: RemoteButton, listener: () => void): () => void;

  /** Replaces the queue and puts its first track in front, paused. */
  load(tracks: Track[]): Promise<void>;
  play(): Promise<void>;
  pause(): Promise<void>;
  seek(seconds: number): Promise<void>;
  skipTo(index: number): Promise<void>;
  setRate(rate: number): Promise<void>;
  /** Empties the queue and takes the notification away. */
  reset(): Promise<void>;
  state(): BackgroundPlayerState;
  onState(listener: (state: BackgroundPlayerState) => void): () => void;
}
