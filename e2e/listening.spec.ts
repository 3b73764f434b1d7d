import { expect, STAGE, test } from './fixtures';

test('a sound goes on from page to page, and the media controls steer it', async ({ page }) => {
  await page.addInitScript(() => {
    const controls: Record<string, MediaSessionActionHandler | null> = {};
    Object.assign(window, { controls });
    navigator.mediaSession.setActionHandler = (action, handler) => {
      controls[action] = handler;
    };
  });
  const press = (action: MediaSessionAction) =>
    page.evaluate(
      (wanted) =>
        (window as unknown as { controls: Record<string, MediaSessionActionHandler> }).controls[wanted]?.({
          action: wanted,
        }),
      action,
    );

  await page.goto(STAGE);
  await page.getByRole('button', { name: '后台播放' }).click();
  await expect(page.getByRole('status')).toHaveText('playing');
  expect(await page.evaluate(() => navigator.mediaSession.metadata?.title)).toBe('小灯船');
  await page.getByRole('button', { name: '换一页' }).click();
  await expect(page.getByText('另一页')).toBeVisible();
  await expect(page.getByRole('status')).toHaveText('playing');
  await press('pause');
  await expect(page.getByRole('status')).toHaveText('paused');
  await press('play');
  await expect(page.getByRole('status')).toHaveText('playing');
});
