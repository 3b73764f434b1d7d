import { act, render, screen, userEvent } from '@testing-library/react-native';
import { GenerateReport } from './GenerateReport';

it('lets a pupil go on whose report takes long, as with a network that never answers', async () => {
  jest.useFakeTimers();
  const onClose = jest.fn();
  await render(<GenerateReport report="requesting" onRetry={jest.fn()} onClose={onClose} />);
  expect(screen.queryByRole('button')).toBeNull();
  await act(() => jest.advanceTimersByTime(15_000));
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByRole('button'));
  expect(onClose).toHaveBeenCalled();
  jest.useRealTimers();
});
