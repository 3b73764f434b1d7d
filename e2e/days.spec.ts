import type { Page } from '@playwright/test';
import { button, expect, heading, test } from './fixtures';
import { type Sandbox, signIn } from './support.ts';

test.use({ signedIn: true });

const DAY = 24 * 3600 * 1000;

/** Another device of the same pupil, as the services see it. */
async function secondDevice(sandbox: Sandbox) {
  const { 'secure:qz-session': session, 'qz-student': student } = await signIn(sandbox);
  const { usId } = student as { usId: number };
  const headers = { Authorization: `Bearer ${(session as { token: string }).token}` };
  const send = async (path: string, init: RequestInit = {}) => {
    const { code, data } = await (await fetch(`${sandbox.url}${path}`, { headers, ...init })).json();
    expect(code, path).toBe(200);
    return data;
  };
  const post = (path: string, body: object) =>
    send(path, { method: 'POST', body: JSON.stringify(Array.isArray(body) ? body : { usId, ...body }) });
  return {
    send,
    post,
    /** Answers all of one task of a unit's first lesson. */
    async finish(tbuId: number, task: number) {
      const { groups } = await send(`/api/record/getUnitProgress?usId=${usId}&tbuId=${tbuId}`);
      const { upId, practiceIdx, practice } = groups[0];
      const records = practice[task].subs.flatMap(
        ({ contentid, action, contentSize }: { contentid: number; action: string; contentSize: number }) =>
          Array.from({ length: contentSize }, (_, elementIdx) => ({
            usId,
            upId,
            planEncode: `${practiceIdx}-${contentid}-${action}`,
            elementIdx,
            score: 90,
            result: '{}',
            audio: '',
            studyTime: 30,
            subTime: 10,
            sourceTab: 'study',
          })),
      );
      await post('/api/record/recordUserPractics', records);
    },
  };
}

/** The app goes to the background, and comes back after so many ms, a moment before the phone's network. */
async function away(page: Page, time: number, meanwhile: () => Promise<unknown>) {
  const turn = (state: 'hidden' | 'visible') =>
    page.evaluate((visibilityState) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: visibilityState });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await turn('hidden');
  await meanwhile();
  await page.clock.fastForward(time);
  await page.context().setOffline(true);
  await Promise.all([page.waitForEvent('requestfailed'), turn('visible')]);
  await page.context().setOffline(false);
}

test('an app that was left on each tab knows on the next morning what another device has changed', async ({
  page,
  open,
  sandbox,
}) => {
  const tablet = await secondDevice(sandbox);
  let nights = 0;
  const night = (meanwhile: () => Promise<unknown>) =>
    away(page, DAY, async () => {
      await meanwhile();
      nights += 1;
      await sandbox.setAhead(nights * DAY);
    });
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
  await page.clock.install();
  await open();

  await tab('单词');
  const review = page.getByText(/^0 \/ \d+$/).last();
  await expect(review).toHaveText('0 / 10');
  await night(() => tablet.finish(1169001202, 0));
  await expect(review).toHaveText('0 / 20');

  await tab('学习');
  const task = button(page, /^单词学习/).first();
  await expect(task).toContainText('未完成');
  await night(() => tablet.finish(200101, 0));
  await task.click();
  const question = page.getByRole('heading', { name: '重复学习' });
  await expect(question).toBeVisible();
  const chapter = { isWord: false, tbId: 351, tbuId: 35101, practiceIdx: 0 };
  await night(() => tablet.post('/api/user/setLastStudy', chapter));
  await expect(button(page, '小灯船 A1 Chapter 1')).toBeVisible();
  await expect(question).toBeHidden();

  await tab('发现');
  await expect(button(page, '三年级')).toBeVisible();
  await night(() => tablet.post('/api/user/updateStudent', { grade: 4, phase: 1 }));
  await expect(button(page, '四年级')).toBeVisible();

  await tab('宠物');
  await expect(page.getByRole('img', { name: '奖杯 86' })).toBeVisible();
  await night(() => tablet.post('/game/point', { type: 'card', amount: 14, reason: '学习' }));
  await expect(page.getByRole('img', { name: '奖杯 100' })).toBeVisible();

  await tab('我的');
  const today = () => {
    const date = new Date(Date.now() + nights * DAY);
    return page.getByText(`今日学习(${date.getMonth() + 1}.${date.getDate()})`);
  };
  await expect(today()).toBeVisible();
  await night(() => tablet.post('/api/user/updateStudent', { name: '小禾苗' }));
  await expect(page.getByText('小禾苗', { exact: true })).toBeVisible();
  await expect(today()).toBeVisible();

  const turned = await sandbox.requests({ path: 'setLastStudy' });
  expect(turned.at(-1)?.body).toMatchObject(chapter);
});

test('two devices that add, rename and plan at once lose nothing of each other', async ({
  page,
  open,
  sandbox,
  another,
}) => {
  const tablet = await another();
  const elsewhere = await secondDevice(sandbox);
  const both = [page, tablet];
  /** Both devices open a page before either changes anything on it. */
  const openOnBoth = async (route: string) => {
    await open(route);
    await tablet.goto(page.url());
  };

  await openOnBoth('/course/listen');
  for (const [device, unit] of [
    [page, 'Unit 2 Animals'],
    [tablet, 'Unit 3 School'],
  ] as const) {
    await expect(button(device, '移除 Unit 1 Fruit')).toBeVisible();
    await button(device, '添加').click();
    await device.getByRole('checkbox', { name: unit }).click();
    await button(device, '添加 1 个单元').click();
  }
  await expect(button(tablet, '移除 Unit 2 Animals')).toBeVisible();
  await expect(button(tablet, '移除 Unit 3 School')).toBeVisible();

  await openOnBoth('/word');
  for (const device of both) await button(device, '修改').click();
  await tablet.getByRole('radio', { name: '学校' }).click();
  await button(tablet, '保存').click();
  await button(page, /^学习计划/).click();
  await page.getByRole('radio', { name: '约20个' }).click();
  await button(page, '确认').click();
  await button(page, '保存').click();
  const planned = async () => (await sandbox.requests({ path: 'updateStudentStudy' })).at(-1)?.body;
  await expect.poll(planned).toMatchObject({ tbuId: 1169001203, studyNum: 20 });

  await openOnBoth('/account');
  const name = (device: Page) => device.getByRole('textbox', { name: '用户昵称' });
  await expect(name(page)).toHaveValue('小禾');
  await name(tablet).fill('小禾苗');
  await name(tablet).blur();
  await expect(tablet.getByText('昵称已更新')).toBeVisible();
  await name(page).focus();
  await name(page).blur();

  await open('/account/study');
  await page.getByRole('checkbox', { name: '周一' }).click();
  const student = async () => (await sandbox.requests({ path: 'updateStudent' })).at(-1)?.body;
  expect(await student()).toMatchObject({ name: '小禾苗' });
  await elsewhere.post('/api/user/updateStudent', { name: '小禾田' });
  await button(page, '保存').click();
  await expect.poll(student).toMatchObject({ name: '小禾田', studyWeekdays: '2,3,4,5' });

  const words = [{ word: 'pear', chinese: '梨' }];
  const { id } = await elsewhere.post('/api/photobook/notebooks', { title: '水果', words });
  await open(`/photobook/edit?id=${id}`);
  await page.getByRole('textbox', { name: '标题' }).fill('我的水果');
  await elsewhere.send(`/api/photobook/notebooks/${id}?usId=2001`, { method: 'DELETE' });
  await button(page, '保存').click();
  await expect(heading(page, '我的水果')).toBeVisible();
});

test.describe('a new pupil', () => {
  test.use({ signedIn: 'new' });

  test('has words of their own each day, and the parents read of the same ones', async ({
    page,
    open,
    sandbox,
  }) => {
    const tablet = await secondDevice(sandbox);
    await tablet.post('/api/user/updateStudent', { grade: 3, phase: 1 });
    const amounts = { studyNum: 10, reviewNum: 20, studing: true };
    const book = { tbId: 950001, tbuId: 95000101, practiceIdx: 0, strategyId: 11 };
    await tablet.post('/api/user/addStudentStudy', { ...book, ...amounts });
    await page.clock.install();
    // Fourteen words: after the last one there is only the review.
    for (const [day, halves] of [[10], [4, 10], [14]].entries()) {
      await open('/word');
      await expect(page.getByText(/^\d+ \/ \d+$/)).toHaveText(halves.map((words) => `0 / ${words}`));
      await tablet.finish(1195000101, 0);
      if (day > 0) await tablet.finish(1195000101, 1);
      const words = halves.reduce((sum, count) => sum + count);
      await open('/mine');
      await expect(page.getByLabel(`今日词汇学习 ${words}词`)).toBeVisible();

      await sandbox.setAhead((day + 1) * DAY);
      await page.clock.fastForward(DAY);
      await open('/report?type=1');
      await expect(page.getByText(`${words} 词`, { exact: true })).toBeVisible();
    }
  });
});
