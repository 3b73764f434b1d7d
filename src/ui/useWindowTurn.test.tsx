import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { useWindowTurn, WindowLine } from './useWindowTurn';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('opens a window only when the one before it is gone, but those inside it at once', async () => {
  const missed = jest.fn();
  const { result, rerender } = await renderHook(
    (wanted: boolean[]) => [useWindowTurn(!!wanted[0]), useWindowTurn(!!wanted[1], missed)] as const,
    { initialProps: [true, true] },
  );
  const open = () => result.current.map(({ hasTurn }) => hasTurn);
  expect(open()).toEqual([true, false]);

  const inside = await renderHook(() => useWindowTurn(true), {
    wrapper: (props: PropsWithChildren) => <WindowLine value={result.current[0].inner} {...props} />,
  });
  expect(inside.result.current.hasTurn).toBe(true);

  await rerender([false, true]);
  expect(open()).toEqual([true, false]);
  await act(() => result.current[0].leave());
  expect(open()).toEqual([false, true]);

  // The system may forget to say that a window is gone.
  await rerender([true, false]);
  expect(open()).toEqual([false, true]);
  await act(() => jest.advanceTimersByTime(1000));
  expect(open()).toEqual([true, false]);

  await rerender([true, true]);
  expect(missed).not.toHaveBeenCalled();
  await rerender([true, false]);
  expect(missed).toHaveBeenCalledTimes(1);
});
