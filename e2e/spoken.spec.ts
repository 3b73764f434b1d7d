import type { Page } from '@playwright/test';
import { button, expect, heading, SCREENS, test } from './fixtures';
import { endRecording, openTask } from './lessons';

test.use({ signedIn: true, agreedToAi: true, microphone: 'sentence.wav' });

async function say(page: Page) {
  await button(page, '录音').click();
  await endRecording(page);
}

test('questions about a recording are answered aloud and handed in together', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await openTask(page, '听后回答', 'Unit 2 Animals');
  await button(page, '播放').click();
  await expect(button(page, '暂停')).toBeVisible();
  for (const [at, text] of ['It is sleeping.', 'Two.', 'Pandas are his favourite animals.'].entries()) {
    await sandbox.speech({ text });
    await button(page, `录音回答第${at + 1}题`).click();
    await endRecording(page, '结束录音');
    await expect(page.getByText(text, { exact: true })).toBeVisible();
  }
  await sandbox.next({ path: '/ai/api/feedback/answer', status: 500 });
  await button(page, '提交').click();
  // Which of the three is not graded depends on whose request comes first.
  const failed = page.getByRole('status').filter({ hasText: '批改异常' });
  await failed.getByRole('button', { name: '重新批改' }).click();
  await expect(page.getByText('有改进空间')).toHaveCount(1);
  await expect(page.getByText('非常完美')).toHaveCount(2);
  await button(page, '下一个').click();
  await expect(button(page, '重新练习')).toBeVisible();
});

test('a poor sentence is made once more', async ({ page, open, sandbox }) => {
  await open();
  await openTask(page, '看词造句', 'Unit 3 School');
  await button(page, '显示提示').click();
  await expect(page.getByText('1. 观察词性: 组合其他单词')).toBeVisible();
  await sandbox.speech({ text: 'I like my cat' });
  await say(page);
  await expect(page.getByText('学习是一个过程，重新练习')).toBeVisible();
  await button(page, '下一个').click();
  await expect(heading(page, 'book')).toBeVisible();
  await sandbox.speech({ text: 'I read a book in the evening' });
  await say(page);
  await expect(page.getByText('你做的很好！')).toBeVisible();
  await button(page, '下一个').click();
  await expect(heading(page, 'pencil')).toBeVisible();
  await expect(page.getByLabel('做得很好 1')).toBeVisible();
});

test.describe('on a tablet', () => {
  test.use({ viewport: SCREENS.tablet });

  test('a pupil asks and answers to the end of the lesson', async ({ page, open, sandbox }) => {
    await open();
    await openTask(page, '问与答', 'Unit 2 Animals');
    await sandbox.next({ path: '/ai/api/feedback/ask_answer', status: 500 });
    await say(page);
    await expect(page.getByRole('alert')).toHaveText('老师这次没能批改，请再说一次');
    for (const number of [1, 2, 3, 4]) {
      await expect(page.getByText(`${number}/4`)).toBeVisible();
      await say(page);
      await expect(page.getByText('参考答案')).toBeVisible();
      await button(page, '下一个').click();
    }
    await expect(button(page, '重新练习')).toBeVisible();
  });
});
