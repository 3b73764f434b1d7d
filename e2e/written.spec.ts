import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

test.use({ signedIn: true });

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Opens a task of the first unit, however far down the page it lies. */
async function openTask(page: Page, name: string) {
  await page.getByRole('tab', { name: '学习' }).click();
  const task = page.getByRole('button', { name: new RegExp(`^${name}`) }).first();
  await expect(async () => {
    await page.mouse.move(180, 500);
    await page.mouse.wheel(0, 500);
    await expect(task).toBeVisible({ timeout: 100 });
  }).toPass();
  await task.click();
}

test('a film is kept, its questions are handed in together, and a lost answer is sent again', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await openTask(page, '看短片');
  await expect(page.getByLabel('A Picnic in the Park')).toHaveJSProperty('paused', true);
  const star = button(page, '收藏');
  const refusal = { code: 500, errorMsg: '', data: null };
  await sandbox.next({ path: '/api/useritem/add', body: refusal });
  await star.click();
  await expect.poll(() => sandbox.requests({ path: 'useritem/add' })).toHaveLength(1);
  await expect(star).toHaveAttribute('aria-pressed', 'false');
  await star.click();
  await expect(star).toHaveAttribute('aria-pressed', 'true');

  for (const name of ['In the park.', 'Some milk.', 'The bananas.', 'Cakes.']) {
    await page.getByRole('radio', { name }).click();
  }
  await sandbox.next({ path: '/api/record/recordUserPractic', body: refusal });
  await button(page, '提交').click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await button(page, '提交').click();
  await expect(page.getByRole('radio', { name: 'Cakes.，正确' })).toBeVisible();
  await expect(page.getByRole('radio', { name: 'Some milk.，错误' })).toBeVisible();
  const cups = await sandbox.requests({ path: 'game/point', method: 'POST' });
  expect(cups.map(({ body }) => body)).toMatchObject([{ amount: 3, reason: 'watch&choose' }]);
  await button(page, '下一个').click();
  await expect(page.getByRole('heading', { name: '练习完成' })).toBeVisible();
});
