import type { ControlKeys } from './controlKeys.types';

const choices = ['radio', 'checkbox', 'switch', 'menuitem', 'tab'];

/** By key, the elements that it presses here and that a browser doesn't press by itself. */
const pressedBy: Record<string, string> = {
  ' ': choices.map((role) => `[role="${role}"]:not(input)`).join(),
  Enter: '[role="link"]:not([href])',
};

/** The toolkit's choices hear only Enter, and its links only the mouse. */
export const controlKeys: ControlKeys = {
  listen() {
    function press(event: KeyboardEvent) {
      const { key, target } = event;
      const controls = pressedBy[key];
      if (!controls || !(target instanceof HTMLElement) || !target.matches(controls)) return;
      event.preventDefault();
      if (!event.repeat) target.click();
    }
    // Before the toolkit's own handlers, which keep some keys to themselves.
    document.addEventListener('keydown', press, true);
    return () => document.removeEventListener('keydown', press, true);
  },
};
