import { act, renderHook } from '@testing-library/react-native';
import { useAfterWork } from './useAfterWork';

it('looks again once the work has ended, however long it waits for a network', async () => {
  jest.useFakeTimers();
  const waiting = ['an answer'];
  const work = { isEmpty: () => waiting.length === 0 };
  const look = jest.fn();
  await renderHook(() => useAfterWork(work, look));
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(look).not.toHaveBeenCalled();
  waiting.pop();
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(look).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
