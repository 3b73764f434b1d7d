export interface Track {
  id: string;
  url: string;
  title: string;
  artist: string;
  album?: string;
  /** A web address: Android's system knows no other, and refuses the track with a picture that the app carries. */
  artwork?: string;
}

export interface BackgroundPlayerState {
  /** "ready" is loaded and not yet played; "ended" is the end of the track. */
  status: 'none' | 'loading' | 'ready' | 'playing' | 'paused' | 'ended' | 'error';
  /** The loaded track, or null. */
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
  /** Android only. */
  pauseWhenAppIsKilled: boolean;
  /** In the order in which the lock screen shows them. */
  buttons: RemoteButton[];
  /** 0xAARRGGBB, Android only. */
  notificationColor: number;
}

/** Plays a track that goes on with the screen off and is steered from the lock screen and the notification. */
export interface BackgroundPlayer {
  /** The factory's code loads when the player first starts its service. */
  registerPlaybackService(factory: () => Promise<PlaybackService>): void;
  /** Android 13 and later ask before a notification may show. */
  hasNotificationPermission(): Promise<boolean>;
  requestNotificationPermission(): Promise<boolean>;
  setUp(): Promise<void>;
  updateOptions(options: BackgroundPlayerOptions): Promise<void>;
  /**
   * "next" and "previous" do nothing by themselves. A phone may have obeyed "play" and "pause" already, which makes
   * the listener's own call harmless.
   */
  onRemoteButton(button: RemoteButton, listener: () => void): () => void;

  /** Puts a track in place of the one before. A phone that plays goes on with it at once; "play" is to be called. */
  load(track: Track): Promise<void>;
  /** Fails when the system doesn't let the sound start. After the end it begins anew. */
  play(): Promise<void>;
  pause(): Promise<void>;
  seek(seconds: number): Promise<void>;
  setRate(rate: number): Promise<void>;
  /**
   * Announces that the track will be played again after its end. A phone then begins anew by itself, without fetching
   * the sound once more, and reports the end all the same: "play" is still to be called.
   */
  setLooping(isLooping: boolean): Promise<void>;
  /** Closes the track and takes the notification away. */
  reset(): Promise<void>;
  state(): BackgroundPlayerState;
  /**
   * Hears each change, and a report every quarter of a second while the track plays: also with the screen off, when
   * Android stops the app's timers.
   */
  onState(listener: (state: BackgroundPlayerState) => void): () => void;
}
