import type { Page } from '@playwright/test';
import { button, expect, type Sandbox, test } from './fixtures';

test.use({ signedIn: true });

const speaks = (page: Page) => expect(page.getByText('轮到你了，大声读出来')).toBeVisible();

/** Opens the first word of a lesson; its model plays, and the recording follows by itself. */
async function firstWord(page: Page, open: () => Promise<void>) {
  await page.addInitScript(watchDevices);
  await open();
  await page.getByRole('tab', { name: '学习' }).click();
  await page.getByRole('button', { name: '单词学习，' }).first().click();
  await button(page, '开始单词学习').click();
  await button(page, '同意').click();
}

interface Watched {
  /** How many microphones and how many connections are open. */
  countOpen(): [number, number];
  loseConnections(): void;
}
declare const window: typeof globalThis & Watched;

/** Runs in the page before the app. */
function watchDevices() {
  const tracks: MediaStreamTrack[] = [];
  const sockets: WebSocket[] = [];
  const { mediaDevices } = navigator;
  const openStream = mediaDevices.getUserMedia.bind(mediaDevices);
  mediaDevices.getUserMedia = async (wish) => {
    const stream = await openStream(wish);
    tracks.push(...stream.getTracks());
    return stream;
  };
  window.WebSocket = class extends WebSocket {
    constructor(address: string | URL) {
      super(address);
      sockets.push(this);
    }
  };
  window.countOpen = () => [
    tracks.filter(({ readyState }) => readyState === 'live').length,
    sockets.filter(({ readyState }) => readyState < WebSocket.CLOSING).length,
  ];
  window.loseConnections = () => {
    for (const socket of sockets) socket.close();
  };
}

const countOpen = (page: Page) => page.evaluate(() => window.countOpen());

test('a recording arrives in the folder of the student', async ({ page, open, sandbox }) => {
  await firstWord(page, open);
  await expect(page.getByRole('status', { name: '得分' })).toBeVisible();
  await button(page, '下一个').click();
  const saves = () => sandbox.requests({ path: 'recordUserPractic' });
  await expect.poll(saves).toHaveLength(1);
  const [save] = await saves();
  const { audio, usId } = save!.body as { audio: string; usId: number };
  expect(audio).toMatch(new RegExp(`^stu/${usId}/r/.+\\.wav$`));
  const stored = await fetch(`${sandbox.url}/files/${audio}`);
  expect((await stored.text()).slice(0, 4)).toBe('RIFF');
});

const LOST = '网络异常，请稍后重试';
const faults: {
  name: string;
  hint: string;
  before?(page: Page, sandbox: Sandbox): Promise<unknown>;
  meanwhile?(page: Page): Promise<unknown>;
}[] = [
  {
    name: 'a refused microphone',
    hint: '需要麦克风权限才能录音',
    before: (page) =>
      page.addInitScript(() => {
        navigator.permissions.query = async () => ({ state: 'denied' }) as PermissionStatus;
      }),
  },
  {
    name: 'a refused connection',
    hint: LOST,
    before: (_, sandbox) => sandbox.next({ path: '/soe/api/1300000001', status: 403, times: 9 }),
  },
  {
    name: 'an error of the scoring service',
    hint: LOST,
    // After the first error the app records once more by itself: only the second one reaches the pupil.
    before: async (_, sandbox) => {
      for (const error of ['first', 'second']) await sandbox.speech({ error });
    },
  },
  {
    name: 'a lost network',
    hint: LOST,
    meanwhile: async (page) => {
      await page.context().setOffline(true);
      await page.evaluate(() => window.loseConnections());
    },
  },
];

for (const { name, hint, before, meanwhile } of faults) {
  test(`${name} is explained, and nothing stays open`, async ({ page, open, sandbox }) => {
    await before?.(page, sandbox);
    await firstWord(page, open);
    if (meanwhile) {
      await speaks(page);
      await meanwhile(page);
    }
    await expect(page.getByRole('alert')).toHaveText(hint);
    await expect.poll(() => countOpen(page)).toEqual([0, 0]);
  });
}

test('a lesson that is left in the middle of a recording closes everything', async ({ page, open }) => {
  await firstWord(page, open);
  await speaks(page);
  expect(await countOpen(page)).toEqual([1, 1]);
  await page.goBack();
  await expect.poll(() => countOpen(page)).toEqual([0, 0]);
});
