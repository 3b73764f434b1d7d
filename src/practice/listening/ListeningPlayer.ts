import type { BackgroundPlayer, RemoteButton } from '@/platform/backgroundPlayer.types';
import type { Device } from '@/platform/device.types';

/** What the buttons of the lock screen, the notification and the headphones do. */
export interface CourseListenPlaybackHandlers {
  onRemotePlay?(): void;
  onRemotePause?(): void;
  onRemoteNext?(): void;
  onRemotePrevious?(): void;
}

type Player = Pick<
  BackgroundPlayer,
  'hasNotificationPermission' | 'requestNotificationPermission' | 'setUp' | 'updateOptions' | 'onRemoteButton'
>;

const BUTTONS: RemoteButton[] = ['play', 'pause', 'next', 'previous'];
const HANDLERS = {
  play: 'onRemotePlay',
  pause: 'onRemotePause',
  next: 'onRemoteNext',
  previous: 'onRemotePrevious',
} as const;
/** Android 13: from here on notifications are asked for. */
const ASKS_FOR_NOTIFICATIONS = 33;

/** What the listening pages share of the one background player. */
export class ListeningPlayer {
  private ready?: Promise<void>;
  private handlers?: CourseListenPlaybackHandlers;
  private isListening = false;

  constructor(
    private player: Player,
    private device: Pick<Device, 'os' | 'apiLevel'>,
  ) {}

  /** Runs with the screen off: each button goes to the page that took them last. */
  playbackService = () => {
    if (this.isListening) return;
    this.isListening = true;
    for (const button of BUTTONS) {
      this.player.onRemoteButton(button, () => this.handlers?.[HANDLERS[button]]?.());
    }
  };

  /** Takes the buttons. Returns how to give them back, which takes nothing from a page that has them since. */
  setCourseListenPlaybackHandlers = (handlers: CourseListenPlaybackHandlers) => {
    this.handlers = handlers;
    return () => {
      if (this.handlers === handlers) this.handlers = undefined;
    };
  };

  /** Sets the player up once. A set-up that failed is tried again by the next page. */
  ensureCourseListenPlayerReady = (): Promise<void> => {
    this.ready ??= this.setUp().catch((error) => {
      this.ready = undefined;
      throw error;
    });
    return this.ready;
  };

  ensureAndroidNotificationPermissionForPlayback = async (): Promise<void> => {
    const { os, apiLevel } = this.device;
    if (os !== 'android' || apiLevel < ASKS_FOR_NOTIFICATIONS) return;
    if (!(await this.player.hasNotificationPermission())) await this.player.requestNotificationPermission();
  };

  private async setUp() {
    // Without the permission it plays all the same; only the notification is missing.
    await this.ensureAndroidNotificationPermissionForPlayback().catch(() => {});
    await this.player.setUp();
    await this.player.updateOptions({
      pauseWhenAppIsKilled: true,
      buttons: BUTTONS,
      notificationColor: 0xff16d0ae,
    });
  }
}
