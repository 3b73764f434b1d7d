import { button, expect, SCREENS, test } from './fixtures';
import { openTask } from './lessons';

test.use({ signedIn: true, viewport: SCREENS.smallPhone });

test.describe("in a third of a tablet's screen", () => {
  test.use({ viewport: SCREENS.tablet });

  test('the buttons of a page lie side by side', async ({ page, open }) => {
    await open('/help');
    await button(page, '开始阅读').waitFor();
    await page.setViewportSize({ width: 320, height: SCREENS.tablet.height });
    for (const name of ['分享指南', '开始阅读']) {
      await expect(button(page, name)).toBeInViewport({ ratio: 1 });
    }
  });
});

test('a refused sentence shows the way on', async ({ page, open, sandbox }) => {
  await open();
  await openTask(page, '课文默写');
  await page.getByText('我和爸爸一起做水果沙拉。').waitFor();
  await button(page, 'i').click();
  const path = '/api/record/recordTextDictationV1';
  await sandbox.next({ path, body: { code: 409, errorMsg: '', data: null } });
  await button(page, '提交答案').first().click();
  await expect(button(page, '刷新题目')).toBeInViewport({ ratio: 1 });
});

test('the result leaves the answer in sight', async ({ page, open }) => {
  await open();
  await openTask(page, '补全对话');
  for (const key of ['i', 's', '下一个', 'i', 's', '提交']) await button(page, key).last().click();
  const result = page.getByRole('status').filter({ hasText: '真可惜，答错了' });
  await expect(async () => {
    const answer = await button(page, '第 1 空，is').boundingBox();
    const bar = await result.boundingBox();
    expect(answer && answer.y + answer.height).toBeLessThan(bar?.y ?? 0);
  }).toPass({ timeout: 5000 });
});

test('the page follows the voice until the pupil reads on their own', async ({ page, open }) => {
  await open();
  await openTask(page, '模仿跟读');
  const top = page.getByText('请先听全文朗读，再开始跟读课文');
  await top.waitFor();
  const heard = page.waitForRequest(/they-are-green-and-sweet/);
  await expect(page.getByText('Look! Two pears are on the grass.')).toBeInViewport({ timeout: 15_000 });
  await page.mouse.move(180, 300);
  // The page may still be on its way to the sentence.
  await expect(async () => {
    await page.mouse.wheel(0, -2000);
    await expect(top).toBeInViewport({ timeout: 200 });
  }).toPass();
  await heard;
  await page.waitForTimeout(500);
  await expect(top).toBeInViewport();
});
