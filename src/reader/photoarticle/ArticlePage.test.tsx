import { act, render, screen } from '@testing-library/react-native';
import { trackPlayer } from '@/platform/scripted/backgroundPlayer';
import { soundPlayer } from '@/platform/scripted/soundPlayer';
import { calm, press } from '@/practice/openActivity';
import { ArticlePage } from './ArticlePage';
import type { PhotoArticle } from './articles';
import { addFound, checkArticle, edited, filled, rewrite } from './draft';

// Tests can't load code that comes later.
jest.mock('@/practice/frame/lazyPanel', () => ({ lazyPanel: () => () => null }));

const sentences = [
  { uuid: '1', content: 'It rains.', exampleAudio: 'a.mp3' },
  { uuid: '2', content: '（下雨声）', exampleAudio: '' },
  { uuid: '3', content: 'The sun comes out.', exampleAudio: 'b.mp3' },
];
const article: PhotoArticle = {
  id: 5,
  title: 'Rain',
  status: 'ready',
  sentences,
  practice: {
    upId: 900,
    tbuId: 900,
    practiceIdx: 0,
    subs: [{ contentid: 90001, action: 'read', contentSize: 3, elementIdx: -1 }],
  },
};
const open = (changes: Partial<PhotoArticle> = {}) =>
  render(<ArticlePage article={{ ...article, ...changes }} />);

it('plays the sentence that is tapped, or from there all that have sound, again and again', async () => {
  await open();
  await press('It rains.');
  expect(soundPlayer.sounds.map(({ source }) => source.url)).toEqual([expect.stringMatching(/a\.mp3$/)]);
  await press('循环播放');
  const heard = [trackPlayer.track?.title];
  for (let i = 0; i < 2; i++) {
    await act(async () => trackPlayer.events.onEnd());
    await calm();
    heard.push(trackPlayer.track?.title);
  }
  expect(heard).toEqual(['It rains.', 'The sun comes out.', 'It rains.']);
  expect(screen.getByRole('button', { name: '暂停' })).toBeOnTheScreen();
  await press('AI 老师');
  expect(screen.getByRole('button', { name: '播放' })).toBeOnTheScreen();
  await press('结束播放');
  expect(screen.getByRole('button', { name: 'AI 领读' })).toBeOnTheScreen();
});

it('offers to read nothing aloud in a text without sound', async () => {
  await open({ sentences: sentences.slice(1, 2) });
  expect(screen.getAllByRole('button').map((button) => button.props.accessibilityLabel)).toEqual([
    '返回',
    '修改课文',
    '删除课文',
    'AI 老师',
    '（下雨声）',
  ]);
});

it('lets pupils correct what was read, and saves what is left', () => {
  const empty = { title: '', sentences: [] };
  const first = addFound(empty, { title: 'Rain', sentences: [{ content: 'It rains The sun comes.' }] });
  const { title, sentences: read } = addFound(first, { title: 'Page 2', sentences: [{ content: ' x ' }] });
  const split = rewrite(read, read[0]?.key ?? '', 'It rains.\n The sun comes.');
  expect([title, filled(rewrite(split, read[1]?.key ?? '', ' '))]).toEqual([
    'Rain',
    [{ content: 'It rains.' }, { content: 'The sun comes.' }],
  ]);
  expect(edited({ uuid: '1', speaker: 'Amy', content: 'Hi!' })).toMatchObject({ content: 'Amy: Hi!' });
  expect([checkArticle(' ', []), checkArticle('Rain', [])]).toEqual(['请填写标题', '请先拍照添加课文']);
});
