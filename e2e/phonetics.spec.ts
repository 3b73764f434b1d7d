import type { Page } from '@playwright/test';
import { expect, SCREENS, test } from './fixtures';

test.use({ signedIn: true });

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const verdict = (page: Page, name: string) => page.getByRole('status', { name, exact: true });

async function openLesson(page: Page, open: () => Promise<void>, name: string) {
  await open();
  await page.getByRole('tab', { name: '学习' }).click();
  await button(page, '切换教材').click();
  await button(page, '英语音标').click();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name }).first().click();
}

async function say(page: Page, seconds: number) {
  await button(page, '录音').click();
  await expect(page.getByText('00:04')).toBeVisible();
  if (seconds > 1) await expect(page.getByText('00:03')).toBeVisible();
  await button(page, '结束').click();
}

test('a pupil sees how a sound is made, says it alone and in words, and reads the report', async ({
  page,
  open,
  sandbox,
}) => {
  await openLesson(page, open, '学音标 /iː/');
  await expect(heading(page, '长元音 /iː/')).toBeVisible();
  await expect(button(page, '暂停')).toBeVisible();
  await button(page, '录音').click();
  await button(page, '同意').click();
  await expect(page.getByText('00:05')).toBeVisible();
  await button(page, '结束').click();
  await expect(page.getByText('录音时间太短，请重试')).toBeVisible();
  await sandbox.speech({ score: 75 });
  await say(page, 2);
  await expect(verdict(page, '还不错')).toBeVisible();
  await button(page, '下一个').click();

  for (const word of ['tree', 'peach', 'dream', 'read']) {
    await expect(heading(page, word)).toBeVisible();
    await sandbox.speech({ score: word === 'tree' ? 36 : 81 });
    await say(page, 1);
    await expect(verdict(page, word === 'tree' ? '重点练习' : '完美')).toBeVisible();
    await button(page, '下一个').click();
  }
  await expect(heading(page, '统计报告')).toBeVisible();
  await expect(page.getByText('60', { exact: true })).toBeVisible();

  const [sound, word] = await sandbox.requests({ method: 'POST', path: 'recordUserPractic' });
  expect(sound?.body).toMatchObject({ elementIdx: 0, score: 0, audio: '' });
  expect(word?.body).toMatchObject({ elementIdx: 0, score: 60 });
  const { ipaStudyResult } = JSON.parse((word?.body as { result: string }).result);
  expect(ipaStudyResult).toEqual({ score: 75, audio: expect.stringMatching(/-guide-0-\d+\.wav$/) });
});
