import { act, render, screen, userEvent } from '@testing-library/react-native';
import { EvaluateLoading } from './EvaluateLoading';
import { Recording, type RecordingProps } from './Recording';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const time = () => screen.getByRole('button', { name: '结束录音' });

async function recording(props: Partial<RecordingProps> = {}) {
  const actions = { onClick: jest.fn(), onCancel: jest.fn() };
  const bar = (more = {}) => <Recording show {...actions} {...props} {...more} />;
  const { rerender } = await render(bar());
  return { ...actions, show: (more: Partial<RecordingProps>) => rerender(bar(more)) };
}

it('counts the time down and stops the recording at its end', async () => {
  const { onClick, show } = await recording({ isRunning: false });
  await wait(3000);
  expect(time()).toHaveTextContent('00:05');
  await show({ isRunning: true });
  for (const left of ['00:04', '00:03', '00:02', '00:01']) {
    await wait(1000);
    expect(time()).toHaveTextContent(left);
  }
  expect(onClick).not.toHaveBeenCalled();
  await wait(1000);
  expect(onClick).toHaveBeenCalledTimes(1);
});

it('starts again from the whole time when it is shown again', async () => {
  const { show } = await recording();
  await wait(2000);
  await show({ show: false });
  expect(screen.queryByRole('button')).toBeNull();
  await show({ show: true });
  expect(time()).toHaveTextContent('00:05');
});

it('stops by the button and by the time, and cancels by its own button', async () => {
  const { onClick, onCancel } = await recording();
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await user.press(screen.getByRole('button', { name: '结束' }));
  await user.press(time());
  expect([onClick.mock.calls.length, onCancel.mock.calls.length]).toEqual([2, 0]);
  await user.press(screen.getByRole('button', { name: '取消' }));
  expect(onCancel).toHaveBeenCalledTimes(1);
});

it('says that a silent pupil was not heard, and what is no fault of the pupil', async () => {
  const { rerender } = await render(<EvaluateLoading />);
  expect(screen.getByText('识别中')).toBeOnTheScreen();
  await rerender(<EvaluateLoading error />);
  expect(screen.getByText('没听清，请大声一点')).toBeOnTheScreen();
  for (const [error, hint] of [
    ['broken', '网络异常，请稍后重试'],
    ['late', '网络有点慢，请稍后再试'],
    ['silent', '麦克风无法使用，请检查后再试'],
    ['full', '手机存储空间不足，请清理后再试'],
  ] as const) {
    await rerender(<EvaluateLoading phase="failed" error={error} />);
    expect(screen.getByText(hint)).toBeOnTheScreen();
  }
});
