import { resolveNewsAction, selectNewsForPlatform } from './newsRules';

const list = (title: string) => [{ title }];

it.each([
  { config: { newsByPlatform: { ios: list('ios') }, news: list('all') }, ios: 'ios', android: 'all' },
  { config: list('bare'), ios: 'bare', android: 'bare' },
  { config: { newsByPlatform: null, news: 'none' }, ios: undefined, android: undefined },
  { config: [null, { title: null }, ...list('whole')], ios: 'whole', android: 'whole' },
  { config: undefined, ios: undefined, android: undefined },
])('shows each platform its own news, or those for all: $config', ({ config, ...titles }) => {
  for (const [os, title] of Object.entries(titles)) {
    expect(selectNewsForPlatform(config, os)[0]?.title).toBe(title);
  }
});

it.each([
  { item: { path: '/course/listen', link: 'https://a.test' }, kind: 'internal' },
  { item: { path: 'course', link: 'https://a.test' }, kind: 'external' },
  { item: { path: 'course', link: '' }, kind: 'none' },
])('opens $kind for $item', ({ item, kind }) => {
  expect(resolveNewsAction(item).kind).toBe(kind);
});
