import { ScriptedKeyboard } from '@/platform/scripted/systemKeyboard';
import { occupancy, reserveKeysOf } from './frame';
import { KeyboardTracker, offsetOf } from './KeyboardTracker';

const iPhone = { isIos: true, isTablet: false, isDuo: false };
const upright = { width: 390, height: 844 };
const around = { window: upright, stable: upright, bottomInset: 34, preferLiveFrame: false };
const frameOf = (height: number) => ({ width: 390, height, screenY: 844 - height });

function track(stored: Record<string, number> = {}) {
  const keyboard = new ScriptedKeyboard();
  const kept = {
    getData: async () => stored,
    setData: async (changes: object) => void Object.assign(stored, changes),
  };
  return { keyboard, stored, tracker: new KeyboardTracker(keyboard, kept, iPhone) };
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

it('keeps room for the keyboard before it comes, as high as the last one in this window', async () => {
  const { tracker, keyboard, stored } = track({ '390x844': 300, '844x390': 200 });
  const stop = tracker.follow(around);
  await jest.advanceTimersByTimeAsync(0);
  expect(tracker.current()).toEqual({ kbHeight: 0, reserve: 300 });
  keyboard.show(frameOf(336));
  expect(tracker.current()).toEqual({ kbHeight: 336, reserve: 336 });
  keyboard.hide();
  expect(tracker.current()).toEqual({ kbHeight: 0, reserve: 336 });
  expect(stored).toEqual({ '390x844': 336, '844x390': 200 });

  stop();
  const turned = { width: 844, height: 390 };
  tracker.follow({ ...around, window: turned, stable: turned })();
  expect(tracker.current().reserve).toBe(200);
  tracker.rest();
  expect(tracker.current()).toEqual({ kbHeight: 0, reserve: 0 });
});

it.each([
  { name: 'a keyboard without its row of suggestions', height: 291, reserve: 291 },
  { name: 'a mere bar above a real keyboard', height: 150, reserve: 336 },
])('reserves $reserve after $name', async ({ height, reserve }) => {
  const { tracker, keyboard, stored } = track({ '390x844': 336 });
  tracker.follow(around);
  await jest.advanceTimersByTimeAsync(0);
  keyboard.show(frameOf(height));
  await jest.advanceTimersByTimeAsync(300);
  expect([tracker.current().reserve, stored['390x844']]).toEqual([reserve, reserve]);
});

it('notices a keyboard that has gone without a word', () => {
  const { tracker, keyboard } = track();
  tracker.follow({ ...around, preferLiveFrame: true });
  keyboard.show(frameOf(300));
  keyboard.frame = () => ({ width: 390, height: 300, screenY: 844 });
  jest.advanceTimersByTime(250);
  expect(tracker.current().kbHeight).toBe(0);
});

it('takes at most 60 % of a window for covered', () => {
  const window = { width: 390, height: 600 };
  expect(occupancy({ width: 390, height: 400, screenY: 200 }, window, iPhone)).toBe(360);
  expect(reserveKeysOf({ width: 844, height: 390 })).toEqual({ portrait: '390x844', landscape: '844x390' });
});

it('lifts the content on Android by what the window has not lost already', () => {
  const shrunk = {
    window: { width: 390, height: 520 },
    stable: { width: 390, height: 800 },
    bottomInset: 24,
  };
  expect([offsetOf(300, shrunk, { ...iPhone, isIos: false }), offsetOf(300, shrunk, iPhone)]).toEqual([
    44, 300,
  ]);
});
