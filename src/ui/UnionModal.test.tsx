import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Dialog } from './Dialog';
import { GlobalModalHost } from './GlobalModalHost';
import { GlobalToast } from './GlobalToast';
import { modal } from './modal';
import { startCover } from './startCover';
import { Text } from './Text';
import { toast } from './toast';
import { UnionModal } from './UnionModal';

// Transitions run in the test's own time.
jest.mock('./animation', () => ({ useNativeDriver: false }));

const button = (name: string) => screen.getByRole('button', { name });
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

let user: ReturnType<typeof userEvent.setup>;
beforeEach(() => {
  jest.useFakeTimers();
  user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
});
afterEach(() => jest.useRealTimers());

it('closes through the system and through every button without a handler of its own', async () => {
  const onClose = jest.fn();
  const onConfirm = jest.fn();
  await render(<UnionModal visible title="选择" showClose onClose={onClose} onConfirm={onConfirm} />);
  for (const name of ['关闭', '取消', '确定']) await user.press(button(name));
  await fireEvent(screen.getByLabelText('选择'), 'requestClose');
  expect(onClose).toHaveBeenCalledTimes(3);
  expect(onConfirm).toHaveBeenCalledTimes(1);
});

it('says once after each closing that it is gone', async () => {
  const onHidden = jest.fn();
  const shown = (visible: boolean) => (
    // A new function at every drawing, as pages write it.
    <UnionModal visible={visible} title="选择" onHidden={() => onHidden()} />
  );
  const { rerender } = await render(shown(false));
  await rerender(shown(false));
  await wait(1000);
  expect(onHidden).not.toHaveBeenCalled();

  await rerender(shown(true));
  await wait(100);
  await rerender(shown(false));
  await wait(100);
  await rerender(shown(true));
  await wait(1000);
  expect(onHidden).not.toHaveBeenCalled();

  await rerender(shown(false));
  await wait(100);
  await rerender(shown(false));
  expect(screen.getByText('选择')).toBeTruthy();
  await wait(1000);
  expect(onHidden).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('选择')).toBeNull();
});

it('goes while another page covers its own, and says only of a closing that it is gone', async () => {
  const onHidden = jest.fn();
  const tell = new Set<() => void>();
  let isFocused = true;
  const page = {
    isFocused: () => isFocused,
    addListener(_: string, listener: () => void) {
      tell.add(listener);
      return () => tell.delete(listener);
    },
  };
  const turnTo = (focused: boolean) =>
    act(() => {
      isFocused = focused;
      for (const listener of tell) listener();
      jest.advanceTimersByTime(1000);
    });
  const shown = (visible: boolean) => (
    <NavigationContext value={page as never}>
      <UnionModal visible={visible} title="添加内容" onHidden={onHidden} />
    </NavigationContext>
  );
  const { rerender } = await render(shown(true));
  await turnTo(false);
  expect(screen.queryByText('添加内容')).toBeNull();
  await turnTo(true);
  expect(screen.getByText('添加内容')).toBeTruthy();
  await turnTo(false);
  expect(onHidden).not.toHaveBeenCalled();
  await rerender(shown(false));
  await turnTo(true);
  expect(onHidden).toHaveBeenCalledTimes(1);
});

it('waits for the start-up picture', async () => {
  startCover.set(true);
  await render(<UnionModal visible title="温馨提示" />);
  expect(screen.queryByText('温馨提示')).toBeNull();
  await act(() => startCover.set(false));
  expect(screen.getByText('温馨提示')).toBeTruthy();
});

it('shows what code opens, one at a time, with the toast on top', async () => {
  await render(
    <>
      <GlobalToast />
      <GlobalModalHost />
    </>,
  );
  const onHidden = jest.fn();
  const closers: (() => void)[] = [];
  const open = (text: string) =>
    modal.open({
      onHidden,
      render({ close }) {
        closers.push(close);
        return <Text>{text}</Text>;
      },
    });
  await act(() => open('分享'));
  const closeFirst = closers[0];
  await act(() => open('下载'));
  await act(() => closeFirst?.());
  expect(screen.queryByText('分享')).toBeNull();
  expect(screen.getByText('下载')).toBeTruthy();

  await act(() => toast.show({ text: '已复制' }));
  expect(screen.getAllByRole('alert')).toHaveLength(1);

  await user.press(button('取消'));
  await wait(1000);
  expect(screen.queryByText('下载')).toBeNull();
  expect(onHidden).toHaveBeenCalledTimes(1);

  await act(() => modal.open({ children: '下载完成' }));
  expect(screen.getByText('下载完成')).toBeTruthy();
});

function Question({ steps }: { steps: string[] }) {
  const [show, setShow] = useState(true);
  return (
    <Dialog
      show={show}
      setShow={(next) => {
        steps.push(`show ${next}`);
        setShow(next);
      }}
      title="结束对话"
      content="将无法继续"
      confirm={() => steps.push('confirm')}
      onHidden={() => steps.push('hidden')}
    />
  );
}

it('a dialog hides before it acts, once for two taps', async () => {
  const steps: string[] = [];
  await render(<Question steps={steps} />);
  expect(screen.getByRole('heading', { name: '结束对话' })).toBeTruthy();
  await user.press(button('确定'));
  await user.press(button('确定'));
  await wait(1000);
  expect(steps).toEqual(['show false', 'confirm', 'hidden']);
});
