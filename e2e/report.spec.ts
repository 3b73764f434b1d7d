import type { Page } from '@playwright/test';
import { button, expect, heading, SCREENS, test } from './fixtures';

interface Day {
  学习时间统计: { 总时长: number };
  单词之和统计: { 综合: { 词汇数量: number }; 词汇听说: { 子维度: { content: string }[] } };
}

const sayTime = (seconds: number) => `${Math.floor(seconds / 60)}分${seconds % 60}秒`;

/** The days that the back end answers with next, of those that begin with `from` when it is given. */
async function nextDays(page: Page, from = ''): Promise<Day[]> {
  const response = await page.waitForResponse(new RegExp(`getUserPracticeReportOfDay.*fromDay=${from}`));
  return Object.values((await response.json()).data);
}

test.describe('on a tablet', () => {
  test.use({ signedIn: true, viewport: SCREENS.tablet });

  test('parents read what a day was made of, and then a week', async ({ page, open }) => {
    const answer = nextDays(page);
    await open('/report?type=1');
    const [yesterday] = await answer;
    if (!yesterday) throw new Error('The sample pupil has studied yesterday');
    await expect(heading(page, '昨日学习时长')).toBeVisible();
    await expect(page.getByText(sayTime(yesterday.学习时间统计.总时长), { exact: true })).toBeVisible();

    await button(page, '听说词汇 详情').click();
    await expect(heading(page, '词汇听说训练报告')).toBeVisible();
    const [word] = yesterday.单词之和统计.词汇听说.子维度;
    await expect(page.getByText(word?.content ?? '', { exact: true })).toBeVisible();
    await page.goBack();

    await page.getByRole('tab', { name: '周报' }).click();
    await page.getByRole('button', { name: /选择日期/ }).click();
    // The week before the last one: on a Sunday the last is open already.
    const earlier = page.getByRole('dialog').getByRole('button', { name: ' 至 ' }).last();
    const range = await earlier.innerText();
    const week = nextDays(page, range.split(' ')[0]);
    await earlier.click();
    const words = (await week).reduce((sum, day) => sum + day.单词之和统计.综合.词汇数量, 0);
    await expect(button(page, `${range}，选择日期`)).toBeVisible();
    await expect(page.getByText(`${words} 词`, { exact: true })).toHaveCount(2);
  });
});

test.describe('somebody else', () => {
  test.use({ signedIn: 'new' });

  test('reads a shared report, and can do no more with it', async ({ page, open }) => {
    await open('/app/report?type=0&acId=1001&stId=2001&shareId=2001');
    await expect(page.getByText('小禾', { exact: true })).toBeVisible();
    await expect(page.getByText('一周概览')).toBeVisible();
    await page.getByRole('tab', { name: '日报' }).click();
    await expect(heading(page, '昨日词汇训练')).toBeVisible();
    await expect(page.getByRole('button', { name: /选择日期|分享报告|订阅/ })).toHaveCount(0);
  });
});

test.describe('subscribing', () => {
  test.use({ signedIn: true });

  test('parents hear when WeChat opens neither the subscription nor the invitation', async ({
    page,
    open,
  }) => {
    await page.addInitScript(() => localStorage.setItem('stand-in.wechat', '{"share":"error"}'));
    await open('/report');
    await button(page, '订阅报告').click();
    await button(page, '订阅我的报告').click();
    await expect(page.getByRole('alert')).toHaveText('打开订阅页失败');
    await button(page, '订阅报告').click();
    await button(page, '邀请他人订阅').click();
    await button(page, '确认邀请').click();
    await expect(page.getByRole('alert')).toHaveText('分享失败');
  });

  test('without WeChat there is a code to scan, also after a lost connection', async ({
    page,
    open,
    sandbox,
  }) => {
    await page.addInitScript(() => {
      localStorage.setItem('stand-in.wechat', '{"installed":false}');
      localStorage.setItem('qz-weixin', '{"unionId":"u-1"}');
    });
    await page.route('**/generateQRCode', (route) => route.abort(), { times: 1 });
    await open('/report?invite=true');
    await button(page, '确认邀请').click();
    await expect(page.getByRole('alert')).toHaveText('二维码生成失败');
    await button(page, '点击重试').click();
    await expect(page.getByRole('img', { name: '小程序码' })).toBeVisible();
    const [request] = await sandbox.requests({ path: 'generateQRCode' });
    expect(request?.body).toMatchObject({ scene: 'acId=1001&stId=2001&shareId=2001' });
  });
});
