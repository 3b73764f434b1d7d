import type { Page } from '@playwright/test';
import { button, expect, heading, SCREENS, test } from './fixtures';

test.use({ signedIn: true });

const tab = (page: Page, name: string) => page.getByRole('tab', { name }).click();
/** A unit's task, by what it is about: lessons just above and below the screen are drawn too. */
const task = (page: Page, name: string, about: string) =>
  page.getByRole('button', { name: `${name}，` }).filter({ hasText: about });

for (const [name, viewport] of Object.entries({ phone: SCREENS.phone, tablet: SCREENS.tablet })) {
  test.describe(`on a ${name}`, () => {
    test.use({ viewport });

    test('a lesson opens, and the list stands where it was left', async ({ page, open, sandbox }) => {
      await open();
      await tab(page, '学习');
      await button(page, '英语 三年级上 Unit 1 Fruit').click();
      await page.getByRole('radio', { name: 'Unit 3 School' }).click();
      await button(page, '保存').click();
      await expect(button(page, '英语 三年级上 Unit 3 School')).toBeVisible();
      await expect(button(page, '保存')).toBeHidden();
      const recital = task(page, '熟读成诵', 'This is my English book.');
      await page.getByTestId('feed').hover();
      await page.mouse.wheel(0, 560);
      await expect.poll(() => sandbox.requests({ path: 'setLastStudy' })).toHaveLength(3);
      const place = await recital.boundingBox();

      await recital.click();
      await expect(recital).toBeHidden();
      await expect
        .poll(async () => (await sandbox.sent({ path: 'updateStudentStudy' }))[0])
        .toMatchObject({ tbId: 2001, tbuId: 200103, practiceIdx: 1, studing: true });
      await page.goBack();
      await expect(recital).toBeVisible();
      await expect.poll(async () => (await recital.boundingBox())?.y).toBe(place?.y);

      await page.reload();
      await tab(page, '学习');
      await expect(button(page, '英语 三年级上 Unit 3 School')).toBeVisible();
      await expect(recital).toBeInViewport();
    });
  });
}

test('a pupil turns to another plan and to another reading level', async ({ page, open, sandbox }) => {
  await open();
  await tab(page, '学习');
  const drawer = page.getByRole('dialog', { name: '学习计划' });
  for (const leave of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
    await button(page, '切换教材').click();
    await expect(drawer).toBeVisible();
    await leave();
    await expect(drawer).toBeHidden();
  }
  await button(page, '切换教材').click();
  await button(page, '小灯船 A1').click();
  const turned = page.getByRole('button', { name: '小灯船 A1 Chapter 1', includeHidden: true });
  await expect(turned).toBeAttached();
  // At the very edge: the page must not have moved under the drawer.
  await page.mouse.click(370, 400);
  await button(page, '提高难度').first().click();
  await expect(heading(page, '成功更换新等级')).toBeVisible();
  await button(page, '确定').click();
  await expect(page.getByText('难度: 初二')).toBeVisible();
  const [added] = await sandbox.requests({ path: 'addStudentStudy' });
  expect(added?.body).toMatchObject({ tbId: 352, tbuId: 35201, strategyId: 0, practiceIdx: 0 });
});

test('a pupil plans a book without a level, and chooses one at the first lesson', async ({ page, open }) => {
  await open();
  await tab(page, '学习');
  await button(page, '切换教材').click();
  await button(page, '添加').click();
  await page.getByRole('radio', { name: '分级阅读' }).click();
  await button(page, '确定').click();
  await expect(page.getByRole('radio', { name: 'Chapter 1' })).toBeChecked();
  await button(page, '添加学习计划').click();
  await task(page, '故事阅读', 'Chapter 1').first().click();
  await page.getByRole('radio', { name: '初三' }).click();
  await button(page, '确定').click();
  await expect(page.getByText('难度: 初三')).toBeVisible();
});

test('a network failure keeps the plans, and a first failure can be tried again', async ({ page, open }) => {
  const disconnect = () => page.route('**/api/record/**', (route) => route.abort());
  await disconnect();
  await open();
  await tab(page, '学习');
  await expect(button(page, '重试')).toBeVisible();
  await page.unrouteAll();
  await button(page, '重试').click();
  await expect(heading(page, 'Lesson 1 单词').first()).toBeVisible();

  await tab(page, '单词');
  await disconnect();
  const failed = page.waitForEvent('requestfailed', (request) => request.url().includes('getUnitProgress'));
  await tab(page, '学习');
  await failed;
  await expect(heading(page, 'Lesson 1 单词').first()).toBeVisible();
});
