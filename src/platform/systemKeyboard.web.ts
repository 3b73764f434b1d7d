import type { SystemKeyboard } from './systemKeyboard.types';

/** A browser's window shrinks by itself above a keyboard on the screen. */
export const systemKeyboard: SystemKeyboard = {
  frame: () => undefined,
  on: () => () => {},
  dismiss() {
    const { activeElement } = document;
    if (activeElement instanceof HTMLInputElement || activeElement instanceof HTMLTextAreaElement) {
      activeElement.blur();
    }
  },
};
