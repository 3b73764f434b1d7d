import { ToastService } from './toast';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  { duration: undefined, visibleAfter3s: false },
  { duration: 5000, visibleAfter3s: true },
  { duration: 0, visibleAfter3s: true },
  { duration: -1, visibleAfter3s: true },
  { duration: null, visibleAfter3s: true },
])('with the duration $duration it is visible after 3 s: $visibleAfter3s', ({ duration, visibleAfter3s }) => {
  const toast = new ToastService();
  toast.show({ text: '已保存', duration });
  jest.advanceTimersByTime(2999);
  expect(toast.current()).toEqual({ visible: true, params: { text: '已保存' } });
  jest.advanceTimersByTime(1);
  expect(toast.current().visible).toBe(visibleAfter3s);
});

it('ends only the toast whose time is up', () => {
  const toast = new ToastService();
  const ended: string[] = [];
  toast.show({ text: '一', durationEnd: () => ended.push('一') });
  jest.advanceTimersByTime(2000);
  toast.show({ text: '二', durationEnd: () => ended.push(`二, ${toast.current().visible}`) });
  jest.advanceTimersByTime(2000);
  expect(toast.current().params?.text).toBe('二');
  jest.advanceTimersByTime(1000);
  toast.show({ text: '三', durationEnd: () => ended.push('三') });
  toast.hide();
  jest.runAllTimers();
  expect(ended).toEqual(['二, false']);
});
