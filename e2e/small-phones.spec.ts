import { button, expect, SCREENS, test } from './fixtures';
import { openTask } from './lessons';

test.use({ signedIn: true, viewport: SCREENS.smallPhone });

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
