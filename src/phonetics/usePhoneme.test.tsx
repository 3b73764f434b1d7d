import { act, renderHook } from '@testing-library/react-native';
import { deferred } from '@/base/deferred';
import { engines } from '@/speech/attempt';
import type { PronunciationResult } from '@/speech/scoring';
import { ScriptedEngine } from '@/speech/scripted';
import { usePhoneme } from './usePhoneme';

afterEach(() => jest.useRealTimers());

it.each([
  { practice: 'lesson', score: -1, message: '识别失败，请重试' },
  { practice: 'free', score: 90, message: undefined },
] as const)('in $practice practice a score that comes late shows $score', async ({ practice, ...shown }) => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const engine = new ScriptedEngine<PronunciationResult>();
  const heard = deferred<PronunciationResult>();
  engine.hears = [heard.promise];
  engines.reading = () => engine;
  const onScored = jest.fn();
  const { result } = await renderHook(() =>
    usePhoneme({ name: 'æ', type: '元音', frames: [] }, { practice, onScored }),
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
  expect(result.current).toMatchObject(shown);
  expect(onScored).toHaveBeenCalledTimes(practice === 'free' ? 1 : 0);
});
