import { button, expect, SCREENS, test } from './fixtures';
import { changeReply, endRecording, openTask } from './lessons';

test.use({ signedIn: true, agreedToAi: true, viewport: SCREENS.smallPhone, microphone: 'sentence.wav' });

test('a page of a real schoolbook can be read aloud, typed and put together on a small phone', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/course?tbId=2003');
  await button(page, '开始学习').click();
  await expect(button(page, '英语 五年级上 Unit 1 My week')).toBeVisible();

  await openTask(page, '模仿跟读');
  await button(page, '开始跟读').click();
  await sandbox.speech({ score: 90 });
  await button(page, '录音').click();
  await endRecording(page);
  await expect(page.getByRole('status', { name: '太棒了 90 分' })).toBeVisible();
  await page.goBack();

  await openTask(page, '首字母填空');
  for (const key of ['c', 'a', 'f', 'e', '提交']) await button(page, key).last().click();
  await expect(page.getByText('答对了，真棒')).toBeVisible();
  await page.goBack();

  // The longest sentence comes first.
  await changeReply(page, sandbox, 'getTextDictationContentV1', (data) => data.content.splice(0, 3));
  await openTask(page, '课文默写');
  await page.getByRole('button', { name: '切换输入方式' }).click();
  for (const word of ['Saturday', 'mother']) await expect(button(page, word)).toBeInViewport({ ratio: 1 });
});
