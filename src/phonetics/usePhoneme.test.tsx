import { act, renderHook } from '@testing-library/react-native';
import { deferred } from '@/base/deferred';
import { engines } from '@/speech/attempt';
import type { PronunciationResult } from '@/speech/scoring';
import { ScriptedEngine } from '@/speech/scripted';
import type { SaidPhoneme } from './said';
import { usePhoneme } from './usePhoneme';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** A phoneme that the pupil has just said. */
async function say(hears: ScriptedEngine<PronunciationResult>['hears'], said?: SaidPhoneme) {
  const engine = new ScriptedEngine<PronunciationResult>();
  engine.hears = hears;
  engines.reading = () => engine;
  const onScored = jest.fn();
  const { result } = await renderHook(() =>
    usePhoneme({ name: 'æ', type: '元音', frames: [] }, { practice: 'lesson', said, onScored }),
  );
  await act(async () => result.current.say());
  await wait(2000);
  await act(async () => result.current.bar.onClick());
  return { result, onScored };
}

it('takes a score that comes after the pupil has read that none did', async () => {
  const heard = deferred<PronunciationResult>();
  const { result, onScored } = await say([heard.promise]);
  await wait(9000);
  expect(result.current.message).toBeUndefined();
  await wait(1000);
  expect(result.current.message).toBe('识别失败，请重试');
  heard.resolve({ SuggestedScore: 89.5, Words: [{}] });
  await wait(0);
  expect(result.current).toMatchObject({ score: 90, message: undefined });
  expect(onScored).toHaveBeenCalledTimes(1);
});

it('shows the kept verdict with its own recording after a try that nobody has understood', async () => {
  const kept = { score: 75, recording: 'kept.wav' };
  const { result } = await say([undefined], kept);
  expect(result.current.message).toBe('识别失败，请重试');
  await act(async () => result.current.toggleMouth());
  expect(result.current).toMatchObject(kept);
});
