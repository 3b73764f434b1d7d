import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { type Sandbox, signIn } from './support.ts';

test.use({ signedIn: true });

const DAY = 24 * 3600 * 1000;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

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
    post,
    /** Answers all of one task of a unit's first lesson. */
    async finish(tbuId: number, task: number) {
      const { groups } = await send(`/api/record/getUnitProgress?usId=${usId}&tbuId=${tbuId}`);
      const { upId, practice } = groups[0];
      const records = practice[task].subs.flatMap(
        ({ contentid, action, contentSize }: { contentid: number; action: string; contentSize: number }) =>
          Array.from({ length: contentSize }, (_, elementIdx) => ({
            usId,
            upId,
            planEncode: `0-${contentid}-${action}`,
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

/** The app goes to the background, and comes back after so many ms. */
async function away(page: Page, time: number, meanwhile: () => Promise<unknown>) {
  const turn = (state: 'hidden' | 'visible') =>
    page.evaluate((visibilityState) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: visibilityState });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await turn('hidden');
  await meanwhile();
  await page.clock.fastForward(time);
  await turn('visible');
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
  const words = page.getByText('/ 10').first();
  await expect(words).toHaveText('0 / 10');
  await night(() => tablet.finish(1169001202, 0));
  await expect(words).toHaveText('10 / 10');

  await tab('学习');
  const task = button(page, /^单词学习/).first();
  await expect(task).toContainText('未完成');
  await night(() => tablet.finish(200101, 0));
  await expect(task).toContainText('已完成');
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
