import { expect, SCREENS, test } from './fixtures';
import { openTask } from './lessons';

test.use({ signedIn: true, agreedToAi: true, viewport: SCREENS.smallPhone, microphone: 'sentence.wav' });

test('a page of a real schoolbook can be read aloud, typed and put together on a small phone', async ({
  page,
  open,
  sandbox,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await open('/course?tbId=2003');
  await button('开始学习').click();
  await expect(button('英语 五年级上 Unit 1 My week')).toBeVisible();

  await openTask(page, '模仿跟读');
  await button('开始跟读').click();
  await sandbox.speech({ score: 90 });
  await button('录音').click();
  await button('结束').click();
  await expect(page.getByRole('status', { name: '太棒了 90 分' })).toBeVisible();
  await page.goBack();

  await openTask(page, '首字母填空');
  for (const key of ['c', 'a', 'f', 'e', '提交']) await button(key).last().click();
  await expect(page.getByText('答对了，真棒')).toBeVisible();
  await page.goBack();

  // The longest sentence comes first.
  await page.route('**/getTextDictationContentV1*', async (route) => {
    const { pathname, search } = new URL(route.request().url());
    const response = await route.fetch({ url: sandbox.url + pathname + search });
    const reply = await response.json();
    reply.data.content = reply.data.content.slice(3);
    await route.fulfill({ response, json: reply });
  });
  await openTask(page, '课文默写');
  await page.getByRole('button', { name: '切换输入方式' }).click();
  for (const word of ['Saturday', 'mother']) await expect(button(word)).toBeInViewport({ ratio: 1 });
});
