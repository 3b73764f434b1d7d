export interface KeyboardFrame {
  width: number;
  height: number;
  /** The keyboard's top edge in the window. */
  screenY?: number;
}

/** On an iPhone in this order; Android knows only "didShow" and "didHide". */
export type KeyboardEvent =
  'willShow' | 'didShow' | 'willHide' | 'didHide' | 'willChangeFrame' | 'didChangeFrame';

/** The keyboard that the phone brings. */
export interface SystemKeyboard {
  /** Nothing while it is hidden. */
  frame(): KeyboardFrame | undefined;
  /** Hears where the keyboard will lie. Returns the end of it. */
  on(event: KeyboardEvent, listener: (frame: KeyboardFrame) => void): () => void;
  /** Leaves the focus in the text field that has it, whatever else is pressed. Returns the end of it. */
  keepFocus(): () => void;
  /** Whether the pupil has gone to another control with a real keyboard, or types elsewhere. */
  isElsewhere(): boolean;
  /** Takes the focus from whatever text field has it. */
  dismiss(): void;
}
