import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

/** How the box looks and what it says. */
export interface ToastLook {
  text?: string;
  /** Takes every touch, so that nothing beneath can be used. */
  blocking?: boolean;
  /** On unless it says false. */
  showIndicator?: boolean;
  size?: 'small' | 'large';
  indicatorColor?: string;
  backgroundColor?: string;
  textColor?: string;
  /** The global toast covers the screen whatever this says. */
  fullScreen?: boolean;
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

export interface ToastState {
  visible: boolean;
  params?: ToastLook;
}

const HIDDEN: ToastState = { visible: false };

/** The one toast of the app: a short message, a busy indicator, or both. */
export class ToastService {
  private state = HIDDEN;
  private timer?: ReturnType<typeof setTimeout>;
  private listeners = new Set<() => void>();
  private hosts: symbol[] = [];

  current = () => this.state;

  /** What one of the places that draw toasts shows: only the latest does, so that a toast lies over an open dialog. */
  currentFor = (host: symbol) => (this.hosts.at(-1) === host ? this.state : HIDDEN);

  addHost = (host: symbol) => {
    this.hosts.push(host);
    this.tell();
    return () => {
      this.hosts = this.hosts.filter((other) => other !== host);
      this.tell();
    };
  };

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  /** Replaces the toast on screen and starts the time anew. */
  show = ({ duration = 3000, durationEnd, ...params }: ToastParams = {}) => {
    this.change({ visible: true, params });
    if (duration === null || !(duration > 0)) return;
    this.timer = setTimeout(() => {
      this.hide();
      durationEnd?.();
    }, duration);
  };

  hide = () => this.change(HIDDEN);

  showToast = this.show;
  hideToast = this.hide;

  private change(state: ToastState) {
    clearTimeout(this.timer);
    this.state = state;
    this.tell();
  }

  private tell() {
    for (const listener of [...this.listeners]) listener();
  }
}

export const toast = new ToastService();
