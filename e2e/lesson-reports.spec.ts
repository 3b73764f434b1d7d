import { button, expect, heading, SCREENS, test } from './fixtures';
import { endRecording, openTask, refusal, shortenTexts } from './lessons';

test.use({ signedIn: true });

test('answers are looked at again, kept or let go, and the questions asked anew', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await openTask(page, '看短片');
  const answers = ['In the park.', 'Some milk.', 'The bananas.', 'Cakes.'];
  for (const name of answers) await page.getByRole('radio', { name }).click();
  await button(page, '提交').click();
  await button(page, '下一个').click();

  await expect(heading(page, '得分 75')).toBeVisible();
  await button(page, '观看视频').first().click();
  await expect(page.getByRole('dialog').getByText('A Picnic in the Park')).toBeVisible();
  await button(page, '关闭').click();
  await button(page, '观看视频').nth(1).click();
  await expect(page.getByRole('dialog').getByText('A Picnic in the Park')).toBeVisible();
  await button(page, '关闭').click();
  // The activity has asked for the film once, too.
  expect(await sandbox.requests({ path: 'getVideo' })).toHaveLength(2);

  const kept = page.getByRole('checkbox', { name: '错题本', checked: true });
  await expect(kept).toHaveCount(1);
  await sandbox.next({ path: '/api/erroritem/cancel', body: refusal });
  await kept.click();
  await expect(kept).toHaveCount(1);
  await kept.click();
  await expect(page.getByRole('alert')).toHaveText('已移出错题本');

  await button(page, '重新练习').click();
  await button(page, '确定删除').click();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
  await expect(button(page, '提交')).toBeVisible();
});

test.describe('on a tablet', () => {
  test.use({ viewport: SCREENS.tablet, microphone: 'sentence.wav', agreedToAi: true });

  test('a recital is heard at its end and again later, and shared', async ({ page, open, sandbox }) => {
    await shortenTexts(page, sandbox);
    const heard = (sentence: number) => page.waitForResponse(new RegExp(`/stu/2001/r/.*recite-${sentence}-`));
    await open();
    await openTask(page, '熟读成诵');
    await button(page, '开始背诵').click();
    for (const score of [70, 90]) {
      await sandbox.speech({ score });
      await button(page, '录音').click();
      await endRecording(page);
      await expect(page.getByText(/太棒了|还不错/)).toBeVisible();
      if (score === 90) break;
      await button(page, '下一个').click();
    }
    const played = [heard(0), heard(1)];
    await button(page, '下一个').click();
    await expect(page.getByRole('heading', { name: /^得分/ })).toBeVisible();
    for (const sound of played) expect((await sound).ok()).toBe(true);

    await button(page, '分享作品').click();
    await page.getByRole('dialog', { name: '分享到微信' }).getByRole('button', { name: '取消' }).click();
    await button(page, '返回').click();
    await openTask(page, '熟读成诵');
    await expect(page.getByRole('heading', { name: /^得分/ })).toBeVisible();
  });
});
