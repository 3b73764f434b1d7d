import { renderHook } from '@testing-library/react-native';
import { useAfterClosing } from './useAfterClosing';

it('runs an action once, at the first sign that the dialog is gone', async () => {
  const { result } = await renderHook(useAfterClosing);
  const { afterClosing, closing } = result.current;
  const open = jest.fn();
  afterClosing(open);
  expect(open).not.toHaveBeenCalled();
  closing.onDismiss();
  closing.onHidden();
  expect(open).toHaveBeenCalledTimes(1);
  afterClosing(open);
  afterClosing();
  closing.onHidden();
  expect(open).toHaveBeenCalledTimes(1);
});
