import { act, renderHook } from '@testing-library/react-native';
import { useAfterWork } from './useAfterWork';

it('looks again once the work has ended, however long it waits for a network', async () => {
  jest.useFakeTimers();
  const ends = [false, false, true];
  const work = { isEmpty: () => ends.length === 0, settled: async () => ends.shift() ?? true };
  const look = jest.fn();
  await renderHook(() => useAfterWork(work, look));
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(look).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(look).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
