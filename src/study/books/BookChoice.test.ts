import { BookChoice, bookOf, categoriesOf, seriesOf } from './BookChoice';

const series = [
  { tmId: 1, title: '英语一', phrase: '人教', category: '课本' as const },
  { tmId: 2, title: '英语二', phrase: '推荐', category: '课本' as const },
  { tmId: 3, title: '英语三', phrase: '推荐', category: '课本' as const },
  { tmId: 9, title: '词汇', phrase: '推荐', category: '词典' as const },
];
const bookIds: Record<number, number[]> = { 1: [10], 2: [20, 21], 3: [30, 31], 9: [690012] };

function setUp(kind: '课本' | '词典' = '课本') {
  const waiting: (() => void)[] = [];
  const catalogue = {
    held: false,
    offline: false,
    series: async () => series,
    async books(tmId: number) {
      if (catalogue.offline) throw new Error('offline');
      if (catalogue.held) await new Promise<void>((answer) => waiting.push(answer));
      return (bookIds[tmId] ?? []).map((tbId) => ({ tbId, title: `book ${tbId}` }));
    },
  };
  return { catalogue, waiting, choice: new BookChoice(catalogue, kind) };
}

it.each([
  { name: 'a new plan starts in the preferred category', from: {}, preferred: '推荐', is: ['推荐', 2, 20] },
  { name: 'without a preference the first category counts', from: {}, is: ['人教', 1, 10] },
  { name: 'a category that nobody offers chooses nothing', from: {}, preferred: '?', is: ['?'] },
  { name: 'a plan keeps its book', from: { tmId: 3, tbId: 31 }, preferred: '推荐', is: ['推荐', 3, 31] },
  {
    name: 'a plan that knows its series only gets the category from the catalogue',
    from: { tmId: 1, tbId: 10 },
    preferred: '推荐',
    is: ['人教', 1, 10],
  },
])('$name', async ({ from, preferred, is }) => {
  const { choice } = setUp();
  await choice.open(from, preferred);
  const { phrase, tmId, tbId } = choice.current();
  expect([phrase, tmId, tbId].filter(Boolean)).toEqual(is);
});

it('offers the series of its kind, and finds a book behind its strategy', async () => {
  const { choice } = setUp('词典');
  await choice.open({ tmId: 9, tbId: 11690012 });
  expect(categoriesOf(choice.current())).toEqual(['推荐']);
  expect(seriesOf(choice.current())).toEqual([series[3]]);
  expect(bookOf(choice.current())?.tbId).toBe(690012);
});

it('shows the books of the series that was chosen last, whichever answer comes last', async () => {
  const { catalogue, waiting, choice } = setUp();
  await choice.open({ tmId: 1, tbId: 10 });
  catalogue.held = true;
  const choices = [choice.chooseCategory('推荐'), choice.chooseSeries(3)];
  choice.chooseBook(10);
  expect(choice.current().tbId).toBeUndefined();
  for (const answer of waiting.reverse()) answer();
  await Promise.all(choices);
  expect(choice.current()).toMatchObject({ phrase: '推荐', tmId: 3, tbId: 30, loading: false });
});

it('keeps the choice when a request fails, and asks again', async () => {
  const { catalogue, choice } = setUp();
  await choice.open();
  catalogue.offline = true;
  await choice.chooseCategory('推荐');
  expect(choice.current()).toMatchObject({ phrase: '推荐', tmId: 2, failed: true });
  catalogue.offline = false;
  await choice.retry();
  expect(choice.current()).toMatchObject({ tbId: 20, failed: false });
});
