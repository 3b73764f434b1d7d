import { renderHook } from '@testing-library/react-native';
import { useAfterClosing } from './useAfterClosing';

it('runs an action once, when the dialog is gone', async () => {
  const { result } = await renderHook(useAfterClosing);
  const { afterClosing, closing } = result.current;
  const [gone] = Object.values(closing);
  const open = jest.fn();
  afterClosing(open);
  expect(open).not.toHaveBeenCalled();
  gone?.();
  gone?.();
  expect(open).toHaveBeenCalledTimes(1);
  afterClosing(open);
  afterClosing();
  gone?.();
  expect(open).toHaveBeenCalledTimes(1);
});
