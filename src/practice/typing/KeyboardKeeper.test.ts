import { ScriptedKeyboard } from '@/platform/scripted/systemKeyboard';
import { focusWithRetry } from './focusWithRetry';
import { KeyboardKeeper } from './KeyboardKeeper';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

function fields() {
  const focused: string[] = [];
  const field = (name: string) => ({
    focus: () => void focused.push(name),
    isFocused: () => focused.at(-1) === name,
  });
  return { focused, answer: field('answer'), holder: field('holder') };
}

it('asks again until the field holds the focus', () => {
  let tries = 0;
  const stubborn = { focus: () => void tries++, isFocused: () => tries === 3 };
  focusWithRetry(() => stubborn);
  jest.advanceTimersByTime(2000);
  expect(tries).toBe(3);

  focusWithRetry(() => stubborn, { retries: 0 });
  focusWithRetry(() => stubborn, { enabled: () => false });
  focusWithRetry(() => stubborn)();
  jest.advanceTimersByTime(2000);
  expect(tries).toBe(4);
});

it('raises the keyboard again through the hidden field, but not under a dialog', () => {
  const keyboard = new ScriptedKeyboard();
  const { focused, answer, holder } = fields();
  const keeper = new KeyboardKeeper(keyboard, { start: 60, lost: 30, hidden: 120, relay: 50 });
  let isFree = true;
  keeper.draw({ target: () => answer, holder: () => holder, mayFocus: () => isFree });
  const stop = keeper.keep();
  expect(focused).toEqual(['answer']);
  jest.advanceTimersByTime(60);

  focused.length = 0;
  keyboard.hide();
  jest.advanceTimersByTime(200);
  expect(focused).toEqual(['holder', 'answer']);

  isFree = false;
  keyboard.hide();
  keeper.lost();
  jest.advanceTimersByTime(200);
  isFree = true;
  stop();
  keyboard.hide();
  jest.advanceTimersByTime(200);
  expect(focused).toHaveLength(2);
});
