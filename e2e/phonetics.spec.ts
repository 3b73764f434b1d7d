import type { Page } from '@playwright/test';
import { button, expect, heading, SCREENS, test } from './fixtures';
import { endRecording } from './lessons';

test.use({ signedIn: true });

const verdict = (page: Page, name: string) => page.getByRole('status', { name, exact: true });

async function openLesson(page: Page, open: () => Promise<void>, name: string) {
  await open();
  await page.getByRole('tab', { name: '学习' }).click();
  await button(page, '切换教材').click();
  await button(page, '英语音标').click();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name }).first().click();
}

async function say(page: Page) {
  await button(page, '录音').click();
  await endRecording(page);
}

test('a pupil sees how a sound is made, says it alone and in words, and reads the report', async ({
  page,
  open,
  sandbox,
}) => {
  await openLesson(page, open, '学音标 /ɑː/');
  await expect(heading(page, '长元音 /ɑː/')).toBeVisible();
  await expect(button(page, '暂停')).toBeVisible();
  await sandbox.speech({ score: 75 });
  await button(page, '录音').click();
  await button(page, '同意').click();
  await endRecording(page);
  await expect(verdict(page, '还不错')).toBeVisible();
  await button(page, '下一个').click();

  for (const word of ['car', 'star', 'scarf']) {
    await expect(heading(page, word)).toBeVisible();
    await sandbox.speech({ score: word === 'car' ? 36 : 81 });
    await say(page);
    await expect(verdict(page, word === 'car' ? '重点练习' : '完美')).toBeVisible();
    await button(page, '下一个').click();
  }
  await expect(heading(page, '统计报告')).toBeVisible();
  await expect(page.getByText('60', { exact: true })).toBeVisible();

  const [sound, word] = await sandbox.requests({ method: 'POST', path: 'recordUserPractic' });
  expect(sound?.body).toMatchObject({ elementIdx: 0, score: 0, audio: '' });
  expect(word?.body).toMatchObject({ elementIdx: 0, score: 60 });
  const { result = '{}' } = (word?.body ?? {}) as { result?: string };
  expect(JSON.parse(result).ipaStudyResult).toEqual({
    score: 75,
    audio: expect.stringMatching(/-guide-0-\d+\.wav$/),
  });
});

test.describe('on a tablet', () => {
  test.use({ viewport: SCREENS.tablet });

  test('a pupil chooses the sign for each sound, once, and comes back to the answers', async ({
    page,
    open,
  }) => {
    await openLesson(page, open, '音标辨析');
    for (const [word, sign, answer] of [
      ['tree', '/iː/', '/iː/，正确'],
      ['fish', '/iː/', '/ɪ/，正确'],
      ['milk', '/ɪ/', '/ɪ/，正确'],
    ] as const) {
      await expect(heading(page, word)).toBeVisible();
      await page.getByRole('radio', { name: sign }).click();
      await button(page, '提交').click();
      await expect(page.getByRole('radio', { name: answer })).toBeDisabled();
      await button(page, '下一个').click();
    }
    await page.goBack();
    await button(page, /^音标辨析/)
      .first()
      .click();
    await expect(heading(page, 'peach')).toBeVisible();
    await button(page, '上一个').click();
    await expect(page.getByRole('radio', { name: '/ɪ/，正确' })).toBeChecked();
    await button(page, '下一个').click();
    await page.getByRole('radio', { name: '/iː/' }).click();
    await button(page, '提交').click();
    await button(page, '下一个').click();
    await expect(heading(page, '得分 75')).toBeVisible();
  });
});

test('a pupil practises the sounds of a word by themselves', async ({ page, open, sandbox }) => {
  const phones = [{ Phone: 'ˈæ', PronAccuracy: 65 }, { Phone: 'p' }, { Phone: '?' }];
  await open(`/app/course/ipa-single?title=音标学习&curPhonemes=${JSON.stringify(phones)}`);
  await expect(heading(page, '音标学习')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveText(['æ', 'p']);
  await expect(verdict(page, '重点练习')).toBeVisible();
  await sandbox.speech({ score: 90 });
  await button(page, '录音').click();
  await button(page, '同意').click();
  await endRecording(page);
  await expect(verdict(page, '完美')).toBeVisible();

  await page.getByRole('tab', { name: 'p', exact: true }).click();
  await expect(heading(page, '清辅音 /p/')).toBeVisible();
  await button(page, '录音').click();
  await page.getByRole('tab', { name: 'æ', exact: true }).click();
  await expect(verdict(page, '完美')).toBeVisible();
  await expect(button(page, '结束')).toBeHidden();
});
