import { render, screen } from '@testing-library/react-native';
import { apiClient } from '@/net/apiClient';
import { calm, press } from '@/practice/openActivity';
import { aiConsent } from '@/ui/aiConsent';
import { ArticleTeacher } from './ArticleTeacher';

it('talks about a whole text, and goes on with the talk the next time', async () => {
  await aiConsent.grant();
  const post = jest.spyOn(apiClient, 'post').mockResolvedValueOnce({ feedback: '讲的是问好。' });
  const open = async () => {
    await render(
      <ArticleTeacher
        text="Hello. Hi, Tom."
        path="/api/book/teacher"
        about={{ tbcId: 7001 }}
        onClose={() => {}}
      />,
    );
    await calm();
  };
  await open();
  await press('课文大意');
  expect(screen.getByText('讲的是问好。')).toBeOnTheScreen();
  await screen.unmount();

  post.mockRejectedValueOnce(new Error('网络异常'));
  await open();
  await press('语法讲解');
  expect(screen.getByText('讲的是问好。')).toBeOnTheScreen();
  expect(screen.getByText('暂未收到回复，请重试')).toBeOnTheScreen();
  expect(post.mock.calls).toEqual([
    [
      '/api/book/teacher',
      expect.objectContaining({ tbcId: 7001, question: '课文大意' }),
      { timeout: 60_000 },
    ],
    [
      '/api/book/teacher',
      expect.objectContaining({ dialog: '[["user","课文大意"],["ai","讲的是问好。"],["user","语法讲解"]]' }),
      { timeout: 60_000 },
    ],
  ]);
});
