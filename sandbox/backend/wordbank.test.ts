import { TestClient } from '../testing/client.ts';

const usId = 2001;
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.start();
  await client.signIn();
});
afterAll(() => client.stop());

it('lists the words that each count of the word bank counts, with their places', async () => {
  const { ledger } = (await client.get('/api/wordbank/overview', { usId })).data;
  for (const [type, { count }] of Object.entries<{ count: number }>(ledger)) {
    const { data: words } = await client.get('/api/wordbank/words', { usId, type });
    expect([type, words.length]).toEqual([type, count]);
    for (const { word, tbuId, tbcId, elementIdx } of words) {
      const { content } = (await client.get('/api/book/getTextbookContent', { usId, tbuId, tbcId })).data;
      expect(JSON.stringify(JSON.parse(content)[elementIdx].content).replaceAll('^', '')).toContain(word);
    }
  }
});

it('makes sheets of Chinese to write the words of a unit, a snapshot or a list from', async () => {
  const unit = (await client.get('/api/book/wordSheetHtml', { usId, tbuId: 1169001201 })).data;
  expect(unit).toContain('小学核心词 · 水果');
  expect(unit).toContain('苹果');
  const { snapshotId } = (await client.post('/api/favorite/snapshot', { usId, limit: 1 })).data;
  const snapshot = (await client.get('/api/book/wordSheetHtml', { usId, tbuId: snapshotId })).data;
  expect(snapshot).toContain('生词本 · 共 1 词');
  const list = (await client.post('/api/book/wordSheetByWords', { usId, words: ['cat', 'book'] })).data;
  expect(list.match(/class="lines"/g)).toHaveLength(2);
  expect(list).not.toMatch(/\b(cat|book)\b/);
});
