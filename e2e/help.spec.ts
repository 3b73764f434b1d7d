import { button, expect, heading, test } from './fixtures';

test.use({ signedIn: true });

test('a parent reads the guide, also when an article fails to load, and shares it', async ({
  page,
  open,
  sandbox,
}) => {
  await sandbox.next({ path: '/files/assets/help/study.json', status: 500 });
  await open('/app/help');
  await button(page, '重试').click();
  await button(page, '2. 上好一节课').click();
  await expect(page.getByText(/本文字数: \d+字/)).toBeVisible();
  await sandbox.next({ path: '/files/assets/help/words.json', body: '{}' });
  await button(page, '下一篇').click();
  await expect(page.getByText('内容加载失败，请稍后重试')).toBeVisible();
  await button(page, '重试').click();
  await expect(page.getByText('每天三步')).toBeVisible();

  await button(page, '目录').click();
  await button(page, '6. 家长怎样陪伴').click();
  await expect(heading(page, '绑定家长微信')).toBeVisible();
  await expect(button(page, '下一篇')).toBeDisabled();
  await button(page, '分享').click();
  await expect(page.getByText('分享到微信')).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, '去学习').click();
  await expect(page.getByRole('tab', { name: '学习', selected: true })).toBeVisible();
});

test.describe('on an iPhone', () => {
  // No start picture lies over its first page: a click that has to wait would scroll the films.
  test.use({ device: 'ios' });

  test('films play one at a time, load when they first play, and keep their place', async ({
    page,
    open,
  }) => {
    const film = (title: string) => page.locator(`video[aria-label="${title}"]`);
    const isPaused = (title: string) => film(title).evaluate((video: HTMLVideoElement) => video.paused);
    const place = () => film('怎样上单词课').evaluate((video: HTMLVideoElement) => video.currentTime);
    await open('/app/help/video');
    // By then the page takes taps: a click that has to wait would scroll the films, and change what plays.
    await expect.poll(place).toBeGreaterThan(1);
    await expect(page.locator('video')).toHaveCount(1);

    await button(page, '播放每天背一点单词').click();
    await expect.poll(() => isPaused('每天背一点单词')).toBe(false);
    expect(await isPaused('怎样上单词课')).toBe(true);
    expect(await place()).toBeGreaterThan(0);

    // With room for two films, the last two come wholly into view.
    await page.setViewportSize({ width: 375, height: 640 });
    await page.mouse.move(180, 300);
    await page.mouse.wheel(0, 2000);
    await expect.poll(() => isPaused('打卡目标和学习日报')).toBe(false);
    expect(await isPaused('每天背一点单词')).toBe(true);
  });
});
