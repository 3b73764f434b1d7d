import { button, expect, heading, type Sandbox, SCREENS, test } from './fixtures';
import { openTask } from './lessons';

test.use({ signedIn: true });

/** One word with a picture, one that is asked in its sentence, one by its sound alone. */
const askThree = (sandbox: Sandbox, ...words: string[]) =>
  sandbox.next({
    path: '/api/book/getTextbookContent',
    times: 9,
    body: { code: 200, data: { content: JSON.stringify(words.map((content) => ({ content }))) } },
  });

const savedWords = async (sandbox: Sandbox) =>
  (await sandbox.requests({ path: 'recordUserPractic' })).map(({ body }) => {
    const { elementIdx, score } = body as { elementIdx: number; score: number };
    return [elementIdx, score];
  });

test.describe('on a phone', () => {
  test('a pupil spells words on keys and tiles, loses the network, and misses no answer', async ({
    page,
    open,
    sandbox,
  }) => {
    await askThree(sandbox, 'apple', 'big', 'run');
    await open();
    await openTask(page, '单词拼写');
    for (const key of ['a', 'p', 'l', 'e']) await button(page, key).click();
    await button(page, '提交').click();
    await expect(page.getByText('有点可惜，再拼一次！')).toBeVisible();
    await button(page, '下一题').first().click();
    await page.keyboard.type('apple');
    await page.keyboard.press('Enter');
    await expect(page.getByRole('status', { name: '获得1个奖杯' })).toBeVisible();
    await expect
      .poll(() => savedWords(sandbox))
      .toEqual([
        [0, 0],
        [0, 50],
      ]);

    const cups = async () => (await sandbox.requests({ path: 'game/point', method: 'POST' })).length;
    await expect.poll(cups).toBe(1);

    await page.context().setOffline(true);
    await page.keyboard.press('Enter');
    await expect(page.getByText('An elephant is very ___.')).toBeVisible();
    await page.getByRole('switch', { name: '切换键盘或字母输入' }).click();
    for (const letter of ['b', 'i', 'g']) await button(page, `字母 ${letter}`).click();
    await button(page, '提交答案').click();
    await expect(page.getByText('你真棒！保持节奏，继续连胜')).toBeVisible();
    await button(page, '下一题').click();
    await page.keyboard.type('run');
    await page.keyboard.press('Enter');
    await button(page, '完成').click();
    await page.context().setOffline(false);
    await expect(heading(page, '统计报告')).toBeVisible();
    await expect
      .poll(async () => (await savedWords(sandbox)).slice(-2))
      .toEqual([
        [1, 100],
        [2, 100],
      ]);
    await expect.poll(cups).toBe(3);
  });

  test('a pupil writes down a text that changes meanwhile, and keeps the answer', async ({
    page,
    open,
    sandbox,
  }) => {
    await open();
    await openTask(page, '课文默写');
    await page.getByText('我和爸爸一起做水果沙拉。').waitFor();
    await sandbox.next({
      path: '/api/record/recordTextDictationV1',
      body: { code: 409, errorMsg: '', data: null },
    });
    await page.keyboard.type('I make a fruit salad with my dad.');
    await page.keyboard.press('Enter');
    await expect(page.getByText('课文已更新，答案已保留。请刷新题目后再提交')).toBeVisible();
    await button(page, '刷新题目').click();
    await expect(page.getByRole('textbox', { name: '输入英文句子' })).toHaveValue(
      'I make a fruit salad with my dad.',
    );
    await button(page, '提交答案').first().click();
    await expect(page.getByRole('img', { name: '回答正确' })).toBeVisible();
    await page.keyboard.press('Enter');

    await button(page, /切换输入方式/).click();
    await button(page, 'We').click();
    await page.goBack();
    await expect(page.getByText('离开课文默写？')).toBeVisible();
    await button(page, '继续作答').click();
    for (const word of ['have', 'two', 'apples,', 'a', 'banana', 'and', 'an', 'orange.'])
      await button(page, word).click();
    await button(page, '提交答案').click();
    await expect(page.getByRole('img', { name: '回答正确' })).toBeVisible();
  });
});

test.describe('on a turned tablet', () => {
  test.use({ viewport: SCREENS.tabletTurned });

  test('a pupil writes a word by hand, turns the tablet, leaves and comes back to it', async ({
    page,
    open,
  }) => {
    await open();
    await openTask(page, '单词拼写');
    const paper = page.getByRole('textbox', { name: '手写作答区' });
    await paper.fill('aple');
    await button(page, '左移').click();
    await button(page, '删除').click();
    await expect(paper).toHaveValue('ape');
    await page.setViewportSize(SCREENS.tablet);
    await expect(button(page, '提交')).toBeEnabled();
    await page.goBack();
    await expect(page.getByText('当前答案尚未提交。')).toBeVisible();
    await button(page, '继续作答').click();
    // Before it is saved the page asks whether to leave.
    const saved = page.waitForResponse(/recordUserPractic$/);
    await button(page, '提交').click();
    await expect(page.getByRole('img', { name: '回答错误' })).toBeVisible();
    await (await saved).finished();
    await page.goBack();
    await page.getByRole('button', { name: '单词拼写，' }).first().click();
    await expect(page.getByRole('img', { name: '回答错误' })).toBeVisible();
  });
});

test.describe('on a touch screen', () => {
  test.use({ contextOptions: { hasTouch: true } });

  test('the drawn keyboard types each letter of two thumbs once', async ({ page, open, sandbox }) => {
    await askThree(sandbox, 'Mississippi');
    await open();
    await openTask(page, '单词拼写');
    const screen = await page.context().newCDPSession(page);
    const thumbs: { id: number; x: number; y: number }[] = [];
    const tell = (type: 'touchStart' | 'touchEnd', touchPoints: typeof thumbs) =>
      screen.send('Input.dispatchTouchEvent', { type, touchPoints });
    async function put(key: string) {
      // Playwright waits with this until the key has come to rest.
      await button(page, key).hover();
      const box = await button(page, key).boundingBox();
      thumbs.push({ id: thumbs[0]?.id === 0 ? 1 : 0, x: box!.x + 9, y: box!.y + 9 });
      await tell('touchStart', thumbs);
    }
    async function lift() {
      const lifted = thumbs.splice(0, 1);
      await tell('touchEnd', thumbs.length > 0 ? lifted : []);
    }
    await put('大写');
    await lift();
    await put('M');
    await lift();
    await put('i');
    // Each thumb comes down before the other is up.
    for (const letter of 'ssissippi') {
      await put(letter);
      await lift();
    }
    await lift();
    await expect(page.getByText('Mississippi', { exact: true })).toBeVisible();
  });
});
