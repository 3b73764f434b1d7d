import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Store } from '@/base/Store';

/** How a toast looks and what it says. */
export interface ToastLook {
  text?: string;
  /** Takes every touch, so that nothing beneath can be used. */
  blocking?: boolean;
  /** The busy sign; shown unless this is false. */
  showIndicator?: boolean;
  size?: 'small' | 'large';
  indicatorColor?: string;
  backgroundColor?: string;
  textColor?: string;
  /** The global toast covers the screen whatever this says. */
  fullScreen?: boolean;
  /** Over the page's header, where it hides neither question nor explanation. */
  isHigh?: boolean;
  overlayStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export interface ToastParams extends ToastLook {
  /** Milliseconds; 3000 when absent. 0, less or null keeps the toast until `hide` or the next `show`. */
  duration?: number | null;
  /** Runs after the time is up; not when the toast is hidden or replaced before. */
  durationEnd?(): void;
}

interface ToastState {
  visible: boolean;
  params?: ToastLook;
}

const HIDDEN: ToastState = { visible: false };

/** The one toast of the app: a short message, a busy indicator, or both. */
export class ToastService extends Store<ToastState> {
  private timer?: ReturnType<typeof setTimeout>;

  /** The places that draw toasts. Only the latest does, so that a toast lies over an open dialog. */
  readonly hosts = new Store<readonly symbol[]>([]);

  constructor() {
    super(HIDDEN);
  }

  /** Replaces the toast on screen and starts the time anew. */
  show = ({ duration = 3000, durationEnd, ...params }: ToastParams = {}) => {
    clearTimeout(this.timer);
    this.set({ visible: true, params });
    if (duration === null || !(duration > 0)) return;
    this.timer = setTimeout(() => {
      this.hide();
      durationEnd?.();
    }, duration);
  };

  /** A few words, without a busy sign. */
  say = (text: string, duration?: number, look?: ToastLook) =>
    this.show({ text, duration, showIndicator: false, ...look });

  /** For what the pupil tried in vain, when there are no words of its own for it. */
  sayFailed = () => this.say('操作失败，请稍后重试');

  hide = () => {
    clearTimeout(this.timer);
    this.set(HIDDEN);
  };

  showToast = this.show;
  hideToast = this.hide;

  addHost = (host: symbol) => {
    this.hosts.set([...this.hosts.current(), host]);
    return () => this.hosts.set(this.hosts.current().filter((other) => other !== host));
  };
}

export const toast = new ToastService();
