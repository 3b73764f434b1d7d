import type { ViewProps } from 'react-native';

export type ControlKey = 'left' | 'right' | 'tab' | 'escape';

export interface KeyAreaProps extends ViewProps {
  /** The keys of a real keyboard that `onKey` hears while a field inside has the focus; they do nothing else then. */
  keys?: readonly ControlKey[];
  onKey?(key: ControlKey): void;
  /** Whose writing with a pen the fields inside take: any near them, only what begins inside, or none. */
  pen?: 'free' | 'inside' | 'off';
}
