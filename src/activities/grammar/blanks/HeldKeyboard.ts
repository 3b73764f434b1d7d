import { createContext, createRef } from 'react';
import type { TextInputInstance } from 'react-native';

/** The hidden field that holds the phone's keyboard while one question's text fields give way to the next one's. */
export class HeldKeyboard {
  readonly field = createRef<TextInputInstance>();
  private page = { onReturn() {}, onBlur() {} };

  /** Tells the question on screen, in place of the one before, of the return key and of a lost focus. */
  listen = (page: HeldKeyboard['page']) => {
    this.page = page;
  };
  onReturn = () => this.page.onReturn();
  onBlur = () => this.page.onBlur();
}

export const HeldKeyboardContext = createContext(new HeldKeyboard());
