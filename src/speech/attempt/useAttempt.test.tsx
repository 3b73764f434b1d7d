import { act, renderHook } from '@testing-library/react-native';
import { deferred } from '@/base/deferred';
import { ScriptedEngine } from '../scripted';
import { engines, useAnswer } from '.';

const engine = new ScriptedEngine<string>();
engines.answering = () => engine;

afterEach(() => jest.useRealTimers());

it('waits for an answer that goes up slowly, and tells the page as it is by then', async () => {
  jest.useFakeTimers();
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const text = deferred<string>();
  engine.hears = [text.promise];
  const told = jest.fn();
  const { result, rerender } = await renderHook(
    (stars: number) => useAnswer({ onGraded: ({ score }) => told(score, stars) }),
    { initialProps: 0 },
  );
  await act(async () => result.current.start({ seconds: 60, grade: () => ({ score: 80 }) }));
  await act(async () => result.current.stop());
  await wait(30_000);
  expect(result.current.phase).toBe('waiting');

  await rerender(1);
  text.resolve('Hi.');
  await wait(0);
  expect(result.current.phase).toBe('graded');
  expect(told.mock.calls).toEqual([[80, 1]]);
});
