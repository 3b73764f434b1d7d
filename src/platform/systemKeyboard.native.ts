import { Keyboard, type KeyboardEventName } from 'react-native';
import type { SystemKeyboard } from './systemKeyboard.types';

export const systemKeyboard: SystemKeyboard = {
  frame: () => Keyboard.metrics() ?? undefined,
  on(event, listener) {
    const name = `keyboard${event[0]?.toUpperCase()}${event.slice(1)}` as KeyboardEventName;
    const subscription = Keyboard.addListener(name, ({ endCoordinates }) => listener(endCoordinates));
    return () => subscription.remove();
  },
  // On a phone a tap never takes the focus away.
  keepFocus: () => () => {},
  isElsewhere: () => false,
  dismiss: Keyboard.dismiss,
};
