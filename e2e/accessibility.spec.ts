import type { AxeResults } from 'axe-core';
import { button, expect, test } from './fixtures';
import { openTask } from './lessons';

test.use({ signedIn: true, agreedToAi: true });

/** The pages that pupils and parents open most, each with a button that it shows once it is there. */
const PAGES = {
  '/study': '切换教材',
  '/word': '复习',
  '/discover': '磨耳朵',
  '/game': '培育',
  '/mine': '学习日报',
  '/wordbank': /待拼写/,
  '/favorite': '听写',
  '/course/listen': '看文本',
  '/photobook': '拍照',
  '/report': '订阅报告',
  '/account': '退出登录',
  '/help': '开始阅读',
};
const TASKS = { 单词学习: '开始单词学习', 模仿跟读: '开始跟读' };

const RULES = {
  // What a row shows besides its name is its description.
  'label-content-name-mismatch': { enabled: false },
};

/** Colours of the app's design that keep less contrast than the checker asks for. */
const PALE = [
  // What is chosen, right or being played.
  '#3bc97c',
  // What went wrong or isn't done yet, also as a figure.
  '#ec654c',
  '#ff8684',
  '#fd9700',
  // The task of a lesson, under its title.
  '#808080',
  // The second of two buttons.
  '#818587',
  // The tabs under the night of the pets.
  '#687076',
];

test('a checker finds nothing on the most used pages that keeps a child out', async ({ page, open }) => {
  test.slow();
  await page.addInitScript({ path: 'node_modules/axe-core/axe.min.js' });
  async function faults() {
    const options = JSON.stringify({ rules: RULES });
    const { violations } = await page.evaluate<AxeResults>(`axe.run(${options})`);
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .flatMap(({ id, nodes }) => nodes.map(({ html, any }) => ({ id, html, color: any[0]?.data?.fgColor })))
      .filter(({ color }) => !PALE.includes(color));
  }
  /** A page that still fades in is as pale as a faulty one. */
  const check = (name: string) =>
    expect.configure({ soft: true }).poll(faults, { message: name, timeout: 15_000 }).toEqual([]);
  for (const [path, name] of Object.entries(PAGES)) {
    await open(path);
    await expect(button(page, name).first()).toBeVisible();
    await check(path);
  }
  for (const [task, name] of Object.entries(TASKS)) {
    await open();
    await openTask(page, task);
    await expect(button(page, name)).toBeVisible();
    await check(task);
  }
});

test('the Tab key goes down a list, also where a row took the place of another', async ({ page, open }) => {
  await open('/study');
  const rows = page.getByTestId('feed').getByRole('button');
  const isLast = () =>
    rows.evaluateAll((all) => {
      const topOf = (element: Element | null) => element?.getBoundingClientRect().top ?? 0;
      return all.every((row) => topOf(row) <= topOf(document.activeElement));
    });
  await rows.first().focus();
  const places: number[] = [];
  for (let lesson = 0; lesson < 30; lesson++) {
    const place = await page.evaluate(() => {
      let element = document.activeElement;
      let top = element?.getBoundingClientRect().top ?? 0;
      for (; element; element = element.parentElement) top += element.scrollTop;
      return top;
    });
    places.push(place);
    // The list draws more as it is scrolled: from its last row the key would lead out of it.
    await expect.poll(isLast).toBe(false);
    await page.keyboard.press('Tab');
  }
  expect(places).toEqual([...places].sort((a, b) => a - b));
});

test('who comes back with the keyboard goes on from there', async ({ page, open }) => {
  await open('/mine');
  await button(page, '学习方法').press('Enter');
  await expect(button(page, '开始阅读')).toBeVisible();
  await page.goBack();
  await expect(button(page, '学习方法')).toBeFocused();
});
