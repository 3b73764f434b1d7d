import { expect, STAGE, test } from './fixtures';

for (const { answer, says } of [
  { answer: 'take', says: '已分享' },
  { answer: 'error', says: '分享失败' },
  { answer: 'cancel', says: undefined },
]) {
  test(`a card goes to a chat, and WeChat answers "${answer}"`, async ({ page }) => {
    await page.addInitScript(
      (behaviour) => localStorage.setItem('stand-in.wechat', JSON.stringify(behaviour)),
      { share: answer },
    );
    await page.goto(STAGE);
    await page.getByRole('button', { name: '分享课程' }).click();
    await page
      .getByRole('dialog', { name: '分享到微信' })
      .getByRole('button', { name: '转发给朋友' })
      .click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    if (says) await expect(page.getByRole('alert')).toHaveText(says);
    else await expect(page.getByRole('alert')).toHaveCount(0);
  });
}

test('without WeChat nothing can be shared', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('stand-in.wechat', '{"installed":false}'));
  await page.goto(STAGE);
  await page.getByRole('button', { name: '分享课程' }).click();
  await expect(page.getByText('请先安装微信后，再使用分享到微信')).toBeVisible();
  await expect(page.getByRole('button', { name: '分享到朋友圈' })).toBeDisabled();
});

test('a window takes the place of the one before it', async ({ page }) => {
  await page.goto(STAGE);
  await page.getByRole('button', { name: '先分享，再打开笔记' }).click();
  await expect(page.getByRole('dialog', { name: '分享到微信' })).toBeVisible();
  await expect(page.getByRole('dialog', { name: '学习笔记' })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.getByRole('button', { name: '打开笔记', exact: true }).click();
  await expect(page.getByRole('dialog', { name: '学习笔记' })).toBeVisible();
});
