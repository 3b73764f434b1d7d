import { honouredBox, honouredText } from './article/honoured';
import { getAspectRatio, numberBlocks } from './article/numbers';
import { HelpFiles } from './files';
import { clampIndex, readingTime } from './reading';
import { isWhole, showCards, tapCard } from './video/playing';

jest.mock('@/base/bundledAssets', () => ({ bundledAssets: { uriOf: () => undefined } }));
jest.mock('@/base/settings', () => ({ TCB_BASE: 'https://files.test/' }));

it('reads each help file once, and again after a failure or when it has another form', async () => {
  const files: Record<string, unknown> = {
    'help/study.json': { list: [{ name: '一', data: 'a.json' }], headImg: 'head.jpg', shareImg: '' },
    'help/a.json': { type: 'text' },
  };
  const read = jest.fn(async (path: string) => files[path]);
  const help = new HelpFiles(read, 'help/');
  expect(await help.getHelpMenu()).toMatchObject({
    headImg: 'https://files.test/help/head.jpg',
    shareImg: '',
  });
  expect(await help.getHelpMenu()).toBe(await help.getHelpMenu());
  expect(await help.getHelpArticle('')).toEqual([]);
  expect(read).toHaveBeenCalledTimes(1);

  await expect(help.getHelpArticle('a.json')).rejects.toThrow('another form');
  files['help/a.json'] = [null, { type: 'pic', class: null }];
  expect(await help.getHelpArticle('a.json')).toEqual([{ type: 'pic' }]);
  files['help/video.json'] = null;
  expect(await help.getHelpVideos()).toEqual([]);
  files['help/video.json'] = { id: 1 };
  await expect(help.getHelpVideos()).rejects.toThrow('another form');
});

it('numbers items level by level, and anew after a heading', () => {
  const blocks = 'h1 n1 n1 n2 n2 n1 n2 h0 n1 l1 n1'
    .split(' ')
    .map((name) => ({ type: 'text', class: [name] }));
  const pictures = [...blocks, { type: 'pic', class: ['n1'] }];
  expect(numberBlocks(pictures).map((number) => number ?? '-')).toEqual([
    '-',
    1,
    2,
    1,
    2,
    3,
    3,
    '-',
    1,
    '-',
    2,
    '-',
  ]);
  expect(numberBlocks([{ type: 'text', class: ['h1', 'n1'] }])).toEqual([1]);
});

it('knows places, times and shapes, whatever a file or a link holds', () => {
  expect([-1, 1.5, 9, Number.NaN].map((index) => clampIndex(index, 4))).toEqual([0, 1, 3, 0]);
  expect(clampIndex(3, 0)).toBe(0);
  expect([readingTime(1234, 300), readingTime(45, 300), readingTime(45)]).toEqual([
    '4分6秒',
    '9秒',
    undefined,
  ]);
  expect([75, '75%', '', 0, 'wide', undefined].map(getAspectRatio)).toEqual([
    100 / 75,
    100 / 75,
    ...Array(4).fill(16 / 9),
  ]);
});

it('honours only styles that a phone can draw', () => {
  const style = { color: '#f00', fontWeight: 'heavy', fontSize: '12px', position: 'fixed', lineHeight: 20 };
  expect(honouredText(style)).toEqual({ color: '#f00', lineHeight: 20 });
  expect([honouredBox({ marginTop: 8, display: 'none' }), honouredBox('red')]).toEqual([
    { marginTop: 8 },
    {},
  ]);
});

it('plays the first film that is wholly in view, until the pupil taps another', () => {
  const [one, two] = [{ id: 1 }, { id: '2' }];
  const begun = showCards({ isStopped: false }, [one, two]);
  expect(begun).toEqual({ current: '1', isStopped: false });
  const stopped = tapCard(begun, one);
  expect(stopped.isStopped).toBe(true);
  expect(showCards(stopped, [one])).toBe(stopped);
  expect(tapCard(stopped, two)).toEqual({ current: '2', isStopped: false });
  expect([showCards(begun, [{ id: 0 }]), showCards(begun, [])]).toEqual([
    begun,
    { current: undefined, isStopped: false },
  ]);
  const view = { top: 100, height: 300 };
  const cards = [
    { top: 90, height: 50 },
    { top: 100, height: 300 },
    { top: 50, height: 400 },
  ];
  expect(cards.map((card) => isWhole(card, view))).toEqual([false, true, true]);
});
