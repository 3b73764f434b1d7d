import type { KeyboardEvent, KeyboardFrame, SystemKeyboard } from '../systemKeyboard.types';

/** A keyboard that rises and falls when the test says so. */
export class ScriptedKeyboard implements SystemKeyboard {
  private shown?: KeyboardFrame;
  private listeners = new Set<{ event: KeyboardEvent; listener(frame: KeyboardFrame): void }>();

  frame = () => this.shown;
  on = (event: KeyboardEvent, listener: (frame: KeyboardFrame) => void) => {
    const entry = { event, listener };
    this.listeners.add(entry);
    return () => {
      this.listeners.delete(entry);
    };
  };
  keepFocus = () => () => {};
  isElsewhere = () => false;
  dismiss = () => this.hide();

  show(frame: KeyboardFrame) {
    this.shown = frame;
    this.tell('willShow', frame);
    this.tell('didShow', frame);
  }

  hide() {
    const frame = this.shown ?? { width: 0, height: 0 };
    this.shown = undefined;
    this.tell('willHide', frame);
    this.tell('didHide', frame);
  }

  private tell(event: KeyboardEvent, frame: KeyboardFrame) {
    for (const one of Array.from(this.listeners)) if (one.event === event) one.listener(frame);
  }
}

export const systemKeyboard = new ScriptedKeyboard();
