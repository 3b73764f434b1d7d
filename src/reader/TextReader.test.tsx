import { act, screen } from '@testing-library/react-native';
import { router } from '@/base/router';
import { trackPlayer } from '@/platform/scripted/backgroundPlayer';
import { calm, hearSound, openActivity, press } from '@/practice/openActivity';
import { aiConsent } from '@/ui/aiConsent';
import { TextReader } from './TextReader';

const elements = [
  { content: 'Hello.', role: 'Tom', exampleAudio: 'a.mp3', hb_grammar: '①问候语 ②名字' },
  { content: 'Hi, Tom.', exampleAudio: 'b.mp3' },
  { content: '(They laugh.)' },
];

const passageMap = JSON.stringify({
  version: 1,
  layout: 'list',
  nodes: [
    { title: '打招呼', from: 0, to: 1 },
    { title: '笑了', from: 2, to: 2 },
  ],
});

/** `readAloud` is how far the pupil has come in the practice that leads through the text. */
const open = (readAloud: number[] = []) =>
  openActivity(TextReader, {
    actions: 'read:3',
    elements,
    replies: {
      getUserPracticRecords: ({ planEncode }: { planEncode: string }) =>
        planEncode.endsWith('aiRead') ? readAloud.map((elementIdx) => ({ elementIdx, score: 0 })) : [],
      getTextbookContent: { title: 'Tom', passageMap, content: JSON.stringify(elements) },
    },
  });

it('explains the sentence that was tapped, and is done once the last one was heard', async () => {
  const { sentTo } = await open([0]);
  await press('Hello.');
  expect(screen.getByText('② 名字')).toBeOnTheScreen();
  await hearSound();
  expect(sentTo('recordUserPractic')).toEqual([]);
  await press('Hi, Tom.');
  await hearSound();
  await press('Hi, Tom.');
  await hearSound();
  await calm();
  expect(sentTo('recordUserPractic')).toMatchObject([{ elementIdx: 2, score: 100, result: '' }]);
});

it('is done, too, once all of it was heard in the loop', async () => {
  const { sentTo } = await open();
  await press('循环播放');
  const saved: number[] = [];
  for (let i = 0; i < 4; i++) {
    await act(async () => trackPlayer.events.onEnd());
    await calm();
    saved.push(sentTo('recordUserPractic').length);
  }
  expect(saved).toEqual([0, 1, 1, 1]);
});

it('is done, too, once the text was read aloud', async () => {
  const { sentTo } = await open([0, 1]);
  expect(sentTo('recordUserPractic')).toMatchObject([{ elementIdx: 2, planEncode: '0-7001-read' }]);
});

it('opens the same text to be read aloud, in two ways', async () => {
  await aiConsent.grant();
  const push = jest.spyOn(router, 'push').mockImplementation(() => {});
  await open();
  await press('AI 领读');
  await press('逐句跟读');
  const opened = push.mock.calls.map(([path, options]) => ({ path, ...(options?.params as object) }));
  const practice = (action: string) => ({
    path: '/practice',
    upId: 900,
    sourceTab: 'other',
    backDelta: 1,
    practice: [{ subs: [{ contentid: 7001, contentSize: 3, action, elementIdx: -1 }] }],
  });
  expect(opened).toMatchObject([practice('aiRead'), { ...practice('listen'), skipWholeListen: true }]);
});

it('leads to a part of the text by its map, which stays folded away for the next text', async () => {
  await open();
  await press('打招呼');
  expect(screen.getByText('② 名字')).toBeOnTheScreen();
  await press('课文脉络');
  expect(screen.queryByText('笑了')).toBeNull();
  await screen.unmount();
  await open();
  expect(screen.getByRole('button', { name: '课文脉络', expanded: false })).toBeOnTheScreen();
});
