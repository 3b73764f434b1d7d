import type { Page } from '@playwright/test';
import { button, expect, heading, SCREENS, test } from './fixtures';
import { endRecording, openTask, shortenTexts } from './lessons';

test.use({ signedIn: true, agreedToAi: true, microphone: 'sentence.wav' });
test.beforeEach(async ({ page, sandbox }) => {
  await shortenTexts(page, sandbox);
});

async function read(page: Page) {
  await button(page, '录音').click();
  await endRecording(page);
}

test('a picture book is heard, a hard word looked up, and a poor sentence read once more', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await openTask(page, '模仿跟读');
  await expect(button(page, '暂停')).toBeVisible();
  await button(page, '开始跟读').click();
  await sandbox.speech({ score: 40 });
  await read(page);
  await expect(page.getByRole('status', { name: '重新练习 40 分' })).toBeVisible();
  await button(page, 'grandpa').click();
  await expect(page.getByRole('dialog')).toContainText('爷爷');
  await button(page, '播放读音').click();
  await expect.poll(() => sandbox.requests({ path: 'glossary/grandpa.mp3' })).not.toHaveLength(0);
  await page.keyboard.press('Escape');
  await expect(button(page, 'grandpa')).toBeFocused();
  await button(page, '下一个').click();

  await sandbox.speech({ score: 70 });
  await read(page);
  await expect(page.getByRole('status', { name: '获得1个奖杯' })).toBeVisible();
  await button(page, '下一个').click();
  await expect(page.getByText('2/2')).toBeVisible();
  await sandbox.speech({ score: 90 });
  await read(page);
  await expect(page.getByRole('status', { name: '太棒了 90 分' })).toBeVisible();
  await button(page, '下一个').click();
  await expect(page.getByText("Grandpa's Fruit Garden").filter({ visible: true })).toHaveCount(1);
  // The time of listening ahead is reported, too, if it took a second.
  const saved = (await sandbox.requests({ path: 'recordUserPractic' })).map(
    ({ body }) => body as { elementIdx?: number; score: number },
  );
  expect(saved.flatMap(({ elementIdx, score }) => (elementIdx === undefined ? [] : score))).toEqual([70, 90]);
});

test.describe('on a tablet', () => {
  test.use({ viewport: SCREENS.tablet });

  test('a text is said from memory, and what was too hard is kept', async ({ page, open, sandbox }) => {
    await open();
    await openTask(page, '熟读成诵');
    await button(page, '开始背诵').click();
    await expect(page.getByText('I like apples.')).toBeHidden();
    await sandbox.speech({ words: [] });
    await read(page);
    await expect(page.getByText('没听清楚，请再说一次')).toBeVisible();
    const I = {
      Word: 'I',
      ReferenceWord: 'I',
      MatchTag: 0,
      PronAccuracy: 90,
      PronFluency: 1,
      PhoneInfos: [],
    };
    await sandbox.speech({ score: 30, words: [I] });
    await read(page);
    await expect(page.getByText('I _ _.')).toBeVisible();
    await expect(page.getByRole('checkbox', { name: '好句本' })).toBeChecked();
    await button(page, '下一个').click();
    await expect(page.getByText('我喜欢苹果。').filter({ visible: true })).toHaveCount(1);
    for (const number of ['1/2', '2/2']) {
      await expect(page.getByText(number)).toBeVisible();
      await sandbox.speech({ score: 90 });
      await read(page);
      await button(page, '下一个').click();
    }
    await expect(heading(page, '得分 100')).toBeVisible();
  });
});

test('a story in pictures goes on by itself and ends as a film of the pupil’s own', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await openTask(page, '看图朗读', 'Unit 2 Animals');
  await button(page, '开始朗读').click();
  for (const score of [70, 90]) {
    await sandbox.speech({ score });
    await endRecording(page);
  }
  await expect(page.getByText('正在生成我的作品')).toBeVisible();
  await expect(page.getByText('朗读作品')).toBeVisible();
  await expect
    .poll(() => sandbox.sent({ path: '/game/point', method: 'POST' }))
    .toMatchObject([{ amount: 1, reason: 'picRead' }, { amount: 2 }]);
});
