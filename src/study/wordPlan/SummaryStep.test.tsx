import { act, render, screen, userEvent } from '@testing-library/react-native';
import { events } from '@/base/events';
import { router } from '@/base/router';
import { apiClient } from '@/net/apiClient';
import { GlobalToast } from '@/ui/GlobalToast';
import { toast } from '@/ui/toast';
import { SummaryStep } from './SummaryStep';

afterEach(toast.hide);

it('saves what the other pages changed, once for two presses, and stays when that fails', async () => {
  const units = [{ tbuId: 1169001201, title: '水果' }];
  jest.spyOn(apiClient, 'get').mockResolvedValue({ units, strategies: [{ id: 11, name: '循序渐进' }] });
  jest.spyOn(apiClient, 'list').mockResolvedValue([{ tbId: 11690012 }]);
  const answers: ((answer: unknown) => void)[] = [];
  const post = jest
    .spyOn(apiClient, 'post')
    .mockImplementation(() => new Promise((resolve) => answers.push(resolve as () => void)));
  const switchTab = jest.spyOn(router, 'switchTab').mockImplementation(() => {});
  const plan = { tbId: 11690012, strategyId: 11, studyNum: 10 };
  const changed = { ...plan, studyNum: 20, remainingDays: 4 };
  await render(
    <>
      <SummaryStep adding={false} plan={plan} />
      <GlobalToast />
    </>,
  );
  await act(() => events.trigger('updatePlan', changed));
  expect(screen.getByRole('button', { name: '学习计划 每天约20个单词, 剩余4天' })).toBeVisible();

  const save = screen.getByRole('button', { name: '保存' });
  const user = userEvent.setup();
  await user.press(save);
  await user.press(save);
  expect(post).toHaveBeenCalledTimes(1);
  await act(async () => answers[0]!(null));
  expect(screen.getByRole('alert')).toHaveTextContent('操作失败，请稍后重试');
  expect(switchTab).not.toHaveBeenCalled();

  await user.press(save);
  expect(post.mock.lastCall).toMatchObject([
    '/api/user/updateStudentStudy',
    { tbId: 11690012, tbuId: 1169001201, studyNum: 20 },
  ]);
  await act(async () => answers[1]!(1));
  expect(switchTab).toHaveBeenCalledWith('/word');
});
