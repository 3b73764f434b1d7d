import type { SystemKeyboard } from './systemKeyboard.types';

const isTextField = (target: unknown): target is HTMLElement =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

/** Keeps the focus in the text field, before the browser moves it to what was pressed. */
function stay(event: MouseEvent) {
  if (isTextField(document.activeElement) && !isTextField(event.target)) event.preventDefault();
}

/** A browser's window shrinks by itself above a keyboard on the screen. */
export const systemKeyboard: SystemKeyboard = {
  frame: () => undefined,
  on: () => () => {},
  keepFocus() {
    document.addEventListener('mousedown', stay);
    return () => document.removeEventListener('mousedown', stay);
  },
  // A click puts the focus on a button, too, but doesn't mark it. What nobody sees only holds the focus for others.
  isElsewhere: () => !!document.activeElement?.matches(':focus-visible:not([aria-hidden])'),
  dismiss() {
    if (isTextField(document.activeElement)) document.activeElement.blur();
  },
};
