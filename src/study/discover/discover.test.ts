import type { StudentRecord } from '@/base/records';
import { Discovery, type SuggestedBook } from './Discovery';
import { type DiscoverConfig, resolveNewsAction, selectNewsForPlatform } from './news';

const list = (title: string) => [{ title }];

it.each([
  { config: { newsByPlatform: { ios: list('ios') }, news: list('all') }, ios: 'ios', android: 'all' },
  { config: list('bare'), ios: 'bare', android: 'bare' },
  { config: { newsByPlatform: null, news: 'none' }, ios: undefined, android: undefined },
  { config: undefined, ios: undefined, android: undefined },
])('shows each platform its own news, or those for all: $config', ({ config, ...titles }) => {
  for (const [os, title] of Object.entries(titles)) {
    expect(selectNewsForPlatform(config as DiscoverConfig, os)[0]?.title).toBe(title);
  }
});

it.each([
  { item: { path: '/course/listen', link: 'https://a.test' }, kind: 'internal' },
  { item: { path: 'course', link: 'https://a.test' }, kind: 'external' },
  { item: { path: 'course', link: '' }, kind: 'none' },
])('opens $kind for $item', ({ item, kind }) => {
  expect(resolveNewsAction(item).kind).toBe(kind);
});

function setUp() {
  const back = {
    student: { usId: 1, grade: 7 } as StudentRecord,
    books: async (): Promise<SuggestedBook[] | null> => [{ book_id: 5, title: 'Book' }],
    news: async () => list('news'),
  };
  const askForGrade = jest.fn();
  const discovery = new Discovery({
    news: () => back.news(),
    student: async () => back.student,
    books: () => back.books(),
    knownGrade: () => undefined,
    askForGrade,
  });
  return { back, discovery, askForGrade };
}

const settled = () => new Promise(setImmediate);

it('keeps what it shows when a later visit has no answer', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { back, discovery } = setUp();
  const { books, news } = back;
  back.books = async () => null;
  discovery.show();
  await settled();
  expect(discovery.current()).toMatchObject({ books: undefined, failed: true });
  back.books = books;
  discovery.show();
  await settled();
  const full = { grade: '七年级', news: list('news'), books: [{ book_id: 5 }], failed: false };
  expect(discovery.current()).toMatchObject(full);
  const offline = () => Promise.reject(new Error('offline'));
  Object.assign(back, { news: offline, books: offline });
  discovery.show();
  await settled();
  expect(discovery.current()).toMatchObject(full);
  Object.assign(back, { news, books: async () => [] });
  discovery.show();
  await settled();
  expect(discovery.current().books).toEqual([]);
});

it('asks for a missing grade, but not once the tab was left', async () => {
  const { back, discovery, askForGrade } = setUp();
  back.student = { usId: 1 };
  discovery.show();
  discovery.hide();
  await settled();
  expect(askForGrade).not.toHaveBeenCalled();
  discovery.show();
  await settled();
  expect(askForGrade).toHaveBeenCalledWith(1);
});
