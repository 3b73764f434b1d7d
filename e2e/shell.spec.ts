import type { Page } from '@playwright/test';
import { button, expect, heading, type Sandbox, SCREENS, test } from './fixtures';

test.use({ device: 'ios', signedIn: true });

/** As a phone hands it over while the app runs, which takes it out of the address. */
async function follow(page: Page, link: string) {
  await page.evaluate((hash) => {
    window.location.hash = hash;
  }, `#/app${link}`);
  await page.waitForFunction(() => !window.location.hash);
}

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

test.describe('signed out', () => {
  test.use({ signedIn: false });

  test('a link waits for the sign-in, and only the last one opens', async ({ page, open, sandbox }) => {
    await open('/app/help');
    await page.getByRole('checkbox').press('Space');
    await follow(page, '/webview?title=7&url=5&shareId=123');
    await button(page, '通过Apple登录').click();
    await expect(heading(page, '7')).toBeVisible();
    const [request] = await sandbox.requests({ path: 'loginWithApple' });
    expect(request?.query).toMatchObject({ usId: '123' });
    await page.goBack();
    await expect(tab(page, '发现')).toHaveAttribute('aria-selected', 'true');
  });
});

test('links open pages and tabs, and a practice never takes the place of another', async ({ page, open }) => {
  await open('/app/webview?title=公告');
  await expect(heading(page, '公告')).toBeVisible();
  await follow(page, '/webview?title=活动');
  await expect(heading(page, '活动')).toBeVisible();
  await button(page, '返回').click();
  await expect(tab(page, '发现')).toBeVisible();

  const practice = (contentSize: number) => {
    const subs = [{ contentid: 20010101, action: 'study', contentSize, elementIdx: -1 }];
    const params = { upId: 4, tbuId: 200101, practiceIdx: 0, practice: [{ title: '单词学习', subs }] };
    return `/practice?params=${encodeURIComponent(JSON.stringify(params))}`;
  };
  await follow(page, practice(8));
  await follow(page, practice(4));
  await page.goBack();
  await expect(tab(page, '发现')).toBeHidden();
  await page.goBack();
  await expect(tab(page, '发现')).toBeVisible();

  await follow(page, '/account');
  await follow(page, '/game/index?giveId=12');
  await expect(tab(page, '宠物')).toHaveAttribute('aria-selected', 'true');
  await follow(page, '/nowhere');
  await expect(tab(page, '宠物')).toBeVisible();
  await follow(page, '/study?a={"toString":5}');
  await expect(tab(page, '学习')).toHaveAttribute('aria-selected', 'true');
});

test('"back" leads to the start tab, and from there out of the app', async ({ page, open }) => {
  await open();
  await tab(page, '单词').click();
  await tab(page, '学习').click();
  await page.goBack();
  await expect(tab(page, '发现')).toHaveAttribute('aria-selected', 'true');
  await page.goBack();
  await expect(tab(page, '发现')).toHaveCount(0);
});

for (const [name, viewport] of Object.entries(SCREENS)) {
  test.describe(`on a ${name}`, () => {
    test.use({ viewport });

    test('the five tabs open', async ({ page, open }) => {
      await open();
      for (const text of ['学习', '单词', '发现', '宠物', '我的']) {
        await tab(page, text).click();
        await expect(tab(page, text)).toHaveAttribute('aria-selected', 'true');
        await expect(tab(page, text).getByText(text)).toBeInViewport({ ratio: 1 });
      }
    });
  });
}

test('AI services are asked for once, and the question waits while the policy is read', async ({
  page,
  open,
}) => {
  await open('/app/account');
  const consent = page.getByRole('switch', { name: /AI/ });
  const question = page.getByRole('dialog', { name: '使用 AI 学习功能' });
  await consent.click();
  await question.getByRole('button', { name: '暂不同意' }).click();
  await expect(consent).not.toBeChecked();

  await consent.click();
  await question.getByRole('link', { name: '《隐私政策》' }).press('Enter');
  await expect(heading(page, '隐私政策')).toBeVisible();
  await expect(question).toBeHidden();
  await page.goBack();
  await question.getByRole('button', { name: '同意', exact: true }).click();
  await expect(consent).toBeChecked();

  await consent.click();
  await consent.click();
  await follow(page, '/help');
  await expect(question).toBeHidden();
  await page.goBack();
  await expect(consent).not.toBeChecked();
});

const release = (more: object = {}) => ({
  latestVersionCode: 105,
  url: 'https://www.sorvane.test/download',
  versionName: '1.2.0',
  changelog: ['新增口语测评'],
  sizeText: '85 MB',
  ...more,
});
const offer = (sandbox: Sandbox, manifest: object) =>
  sandbox.next({ path: '/files/app-version.json', times: 10, body: manifest });

test('an update can be put off, or silenced for its version', async ({ page, open, sandbox }) => {
  await offer(sandbox, { ios: release() });
  const withoutCode = page.waitForEvent('requestfailed');
  await page.route('**/UpdatePrompt-*', (route) => route.abort());
  await open();
  await withoutCode;
  await tab(page, '学习').click();
  await expect(tab(page, '学习')).toHaveAttribute('aria-selected', 'true');
  await page.unrouteAll();
  await page.reload();
  const prompt = page.getByRole('dialog', { name: '发现新版本' });
  await expect(prompt.getByText('v1.2.0')).toBeVisible();
  await expect(prompt.getByRole('button', { name: '前往 App Store' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(prompt).toBeHidden();
  await page.reload();
  await prompt.getByRole('button', { name: '此版本不再提醒' }).click();
  await page.reload();
  await expect(tab(page, '发现')).toBeVisible();
  await expect(prompt).toBeHidden();
});

test.describe('on Android', () => {
  test.use({ device: 'android' });

  test('an update that must be taken waits for the start-up picture and can not be left', async ({
    page,
    open,
    sandbox,
  }) => {
    await offer(sandbox, { android: release({ minVersionCode: 100 }) });
    await open();
    const prompt = page.getByRole('dialog', { name: '请更新到最新版本' });
    await expect(prompt.getByText('从官网下载安装 · 85 MB')).toBeVisible();
    await page.keyboard.press('Escape');
    await page.context().route('https://www.sorvane.test/**', (route) => route.fulfill({ body: 'download' }));
    const outside = page.waitForEvent('popup');
    await prompt.getByRole('button', { name: '立即更新' }).click();
    await expect((await outside).getByText('download')).toBeVisible();
    await expect(prompt).toBeVisible();
  });
});
