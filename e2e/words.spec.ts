import type { Page } from '@playwright/test';
import { button, expect, heading, type Sandbox, SCREENS, test } from './fixtures';
import { changeReply, endRecording } from './lessons';

test.use({ signedIn: true, agreedToAi: true });

const next = (page: Page) => button(page, '下一个').click();

/** The first lesson of a unit gets all exercises for its words, and the pupil knows all words but the first. */
async function startWords(page: Page, open: () => Promise<void>, sandbox: Sandbox, unit: string) {
  await changeReply(page, sandbox, 'getUnitProgress', ({ groups: [{ practice }] }) => {
    practice[0].subs = practice.slice(0, 4).flatMap(({ subs }: { subs: object[] }) => subs);
  });
  await open();
  await page.getByRole('tab', { name: '学习' }).click();
  await button(page, '英语 三年级上 Unit 1 Fruit').click();
  await page.getByRole('radio', { name: unit }).click();
  await button(page, '保存').click();
  await expect(button(page, `英语 三年级上 ${unit}`)).toBeVisible();
  const lesson = page.getByRole('button', { name: '单词学习，' });
  await expect(lesson).toHaveCount(1);
  await lesson.click();
  await expect(page.getByRole('checkbox')).toHaveCount(8);
  for (const word of (await page.getByRole('checkbox').all()).slice(1)) await word.click();
  await button(page, '开始单词学习').click();
}

/** Says what the app has asked for, and ends the recording. */
async function speak(page: Page) {
  await expect(page.getByText(/轮到你了/)).toBeVisible();
  await endRecording(page);
}

const savedActions = async (sandbox: Sandbox) =>
  (await sandbox.requests({ path: 'recordUserPractic' }))
    .map(({ body }) => body as { planEncode: string; score: number })
    .filter(({ score }) => score >= 0)
    .map(({ planEncode }) => planEncode.split('-').at(-1));

test('a pupil says, reads, recalls and matches a word, up to the report', async ({ page, open, sandbox }) => {
  await startWords(page, open, sandbox, 'Unit 3 School');
  const score = page.getByRole('status', { name: /^得分/ });
  for (const title of ['单词', '句子朗读']) {
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
    await speak(page);
    await expect(score).toBeVisible();
    await next(page);
  }
  await expect(page.getByText('根据图片和句意，说出合适的词汇')).toBeVisible();
  await sandbox.speech({ score: 50 });
  await button(page, '录音').click();
  await speak(page);
  await expect(page.getByText('还不错')).toBeVisible();
  await next(page);

  await page.getByRole('radio', { name: '图片 1' }).click();
  await next(page);
  await page.getByRole('radio', { name: '书', exact: true }).click();
  await expect(heading(page, '统计报告')).toBeVisible();
  expect(await savedActions(sandbox)).toEqual(['study', 'review', 'recall', 'map', 'match']);
});

test.describe('on a tablet', () => {
  test.use({ viewport: SCREENS.tablet });

  test('a young child does the same with faces and pictures', async ({ page, open, sandbox }) => {
    await startWords(page, open, sandbox, 'Unit 2 Animals');
    const verdict = page.getByText(/^(真棒|还不错|重点练习)$/);
    for (const task of ['用音标拼读单词', '大声跟读句子']) {
      await expect(page.getByText(task)).toBeVisible();
      await speak(page);
      await expect(verdict).toBeVisible();
      await next(page);
    }
    await button(page, '录音').click();
    await speak(page);
    // Praise leads on by itself.
    await page.getByRole('radio', { name: '图片 1' }).click();
    await next(page);
    await page.getByRole('radio', { name: 'dog', exact: true }).click();
    await expect(page.getByRole('radio', { name: 'cat，正确' })).toBeVisible();
    await next(page);
    await expect(heading(page, '统计报告')).toBeVisible();
    const saved = await savedActions(sandbox);
    expect(saved).toEqual(['kidStudy', 'kidReview', 'kidRecall', 'kidMap', 'kidMatch']);
  });
});
