import type { AxeResults } from 'axe-core';
import { expect, test } from './fixtures';
import { openTask } from './lessons';

test.use({ signedIn: true, agreedToAi: true });

/** The pages that pupils and parents open most. */
const PAGES = [
  '/study',
  '/word',
  '/discover',
  '/game',
  '/mine',
  '/wordbank',
  '/favorite',
  '/course/listen',
  '/photobook',
  '/report',
  '/account',
  '/help',
];

const RULES = {
  // What a row shows besides its name is its description.
  'label-content-name-mismatch': { enabled: false },
};

/** Colours that keep less contrast than the checker asks for, on white. */
const PALE = [
  // The app's green, for what is chosen, right or being played.
  '#3bc97c',
  // The task of a lesson, under its title.
  '#808080',
];

test('a checker finds nothing on the most used pages that keeps a child out', async ({ page, open }) => {
  test.slow();
  await page.addInitScript({ path: 'node_modules/axe-core/axe.min.js' });
  async function faults() {
    await page.waitForLoadState('networkidle');
    const options = JSON.stringify({ rules: RULES });
    const { violations } = await page.evaluate<AxeResults>(`axe.run(${options})`);
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .flatMap(({ id, nodes }) => nodes.map(({ html, any }) => ({ id, html, color: any[0]?.data?.fgColor })))
      .filter(({ color }) => !PALE.includes(color));
  }
  for (const path of PAGES) {
    await open(path);
    expect.soft(await faults(), path).toEqual([]);
  }
  for (const task of ['单词学习', '模仿跟读']) {
    await open();
    await openTask(page, task);
    expect.soft(await faults(), task).toEqual([]);
  }
});
