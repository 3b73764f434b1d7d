import { act, renderHook } from '@testing-library/react-native';
import { deferred } from '@/base/deferred';
import { engines } from '@/speech/attempt';
import type { PronunciationResult } from '@/speech/scoring';
import { ScriptedEngine } from '@/speech/scripted';
import { usePhoneme } from './usePhoneme';

afterEach(() => jest.useRealTimers());

it('takes a score that comes after the pupil has read that none did', async () => {
  jest.useFakeTimers();
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const engine = new ScriptedEngine<PronunciationResult>();
  const heard = deferred<PronunciationResult>();
  engine.hears = [heard.promise];
  engines.reading = () => engine;
  const onScored = jest.fn();
  const { result } = await renderHook(() =>
    usePhoneme({ name: 'æ', type: '元音', frames: [] }, { practice: 'lesson', onScored }),
  );
  await act(async () => result.current.say());
  await wait(2000);
  await act(async () => result.current.bar.onClick());
  await wait(9000);
  expect(result.current.message).toBeUndefined();
  await wait(1000);
  expect(result.current.message).toBe('识别失败，请重试');
  heard.resolve({ SuggestedScore: 89.5, Words: [{}] });
  await wait(0);
  expect(result.current).toMatchObject({ score: 90, message: undefined });
  expect(onScored).toHaveBeenCalledTimes(1);
});
