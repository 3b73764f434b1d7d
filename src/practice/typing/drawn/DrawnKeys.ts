import { Store } from '@/base/Store';
import type { TypedKey } from '../keys';

/** "temporary" is upper case for one key, "capitalization" until shift is pressed again. */
export type KeyState = 'smallLetter' | 'temporary' | 'capitalization' | 'digit';

/** Milliseconds in which a second tap on shift makes it stay. */
const ONE_SHOT = 200;

/** What the drawn keyboard's keys show, and who hears them. The keys follow this alone: no letter redraws them. */
export class DrawnKeys extends Store<KeyState> {
  private hear?: (key: TypedKey) => void;
  private shifting?: ReturnType<typeof setTimeout>;

  constructor() {
    super('smallLetter');
  }

  listen = (hear?: (key: TypedKey) => void) => {
    this.hear = hear;
  };

  press = (key: string) => {
    this.hear?.({ key });
    if (this.current() === 'temporary') this.turn('smallLetter');
  };

  toggleCaseChange = () => {
    if (this.current() !== 'smallLetter') this.turn('smallLetter');
    else if (this.shifting) this.turn('capitalization');
    else this.shifting = setTimeout(() => this.turn('temporary'), ONE_SHOT);
  };

  toggleDigits = () => this.turn(this.current() === 'digit' ? 'smallLetter' : 'digit');

  /** Forgets the last tap on shift, as when the keyboard goes away. */
  rest = () => {
    clearTimeout(this.shifting);
    this.shifting = undefined;
  };

  private turn(state: KeyState) {
    this.rest();
    this.set(state);
  }
}
