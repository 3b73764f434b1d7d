import { act, render } from '@testing-library/react-native';
import { Moving } from './Moving';
import { Text } from './Text';

it('waits until it is turned on, and says when it has arrived', async () => {
  jest.useFakeTimers();
  const onEnd = jest.fn();
  const card = (isOn: boolean) => (
    <Moving frames={[{ x: 40, turn: -8, opacity: 0 }, {}]} time={500} isOn={isOn} onEnd={onEnd}>
      <Text>card</Text>
    </Moving>
  );
  const { rerender } = await render(card(false));
  await act(() => jest.advanceTimersByTimeAsync(600));
  expect(onEnd).not.toHaveBeenCalled();
  await rerender(card(true));
  await act(() => jest.advanceTimersByTimeAsync(600));
  expect(onEnd).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
