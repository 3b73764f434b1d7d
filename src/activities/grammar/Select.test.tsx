import { screen, userEvent } from '@testing-library/react-native';
import { calm, openActivity, press } from '@/practice/openActivity';
import { refused } from '@/practice/scripted';
import { Select } from './Select';

const elements = ['am', 'is'].map((right, i) => ({
  content: `Question ${right}`,
  choices: [{ options: ['am', 'is', 'are'], answer: [i] as never, explain: '' }],
}));
const saved = (elementIdx: number, curSelection: number, score: number) => ({
  elementIdx,
  score,
  result: JSON.stringify({ curSelection }),
});
const open = (more: Partial<Parameters<typeof openActivity>[1]> = {}) =>
  openActivity(Select, { actions: 'select:2', elements, ...more });

async function answer(option: string) {
  await userEvent.press(screen.getByRole('radio', { name: option }));
  await press('提交');
}

it.each([
  { second: 'am', score: 50, cups: 1, wrong: 1 },
  { second: 'are', score: 0, cups: 0, wrong: 2 },
])('asks a wrong question once more, and saves "$second" with $score', async ({ second, ...expected }) => {
  const { sentTo } = await open();
  await answer('is');
  expect(sentTo('recordUserPractic')).toEqual([]);
  await press('继续练习');
  expect(screen.getByRole('radio', { name: 'is' })).not.toBeChecked();
  await answer(second);
  await press('继续练习');
  expect(screen.getByText('2. Question is')).toBeOnTheScreen();
  expect(sentTo('recordUserPractic')).toMatchObject([{ elementIdx: 0, score: expected.score }]);
  expect(sentTo('point')).toHaveLength(expected.cups);
  expect(sentTo('add')).toHaveLength(expected.wrong);
});

it('leads past a question that has no options', async () => {
  const unanswerable = { content: 'Question', choices: [{ options: [], answer: [0] as never }] };
  await open({ elements: [unanswerable, ...elements] });
  await press('下一个');
  expect(screen.getByText('2. Question am')).toBeOnTheScreen();
});

it('keeps what is chosen now when a save is late or lost', async () => {
  const { replies, alerts } = await open();
  let lose = (_: unknown) => {};
  replies.recordUserPractic = () => new Promise((resolve) => (lose = resolve));
  await answer('am');
  await press('继续练习');
  await userEvent.press(screen.getByRole('radio', { name: 'are' }));
  lose(refused);
  await calm();
  expect(screen.getByRole('radio', { name: 'are' })).toBeChecked();
  expect(alerts).toHaveLength(1);
});

it('sends a lost answer once more on the way to the next question', async () => {
  const { replies, sentTo } = await open({ replies: { recordUserPractic: refused } });
  await answer('am');
  replies.recordUserPractic = 1;
  await press('继续练习');
  expect(sentTo('recordUserPractic')).toMatchObject([
    { elementIdx: 0, score: 100 },
    { elementIdx: 0, score: 100 },
  ]);
});

it('shows a saved answer, which earns nothing again and leads on', async () => {
  const { sentTo, report } = await open({
    actions: 'select:2:1',
    records: [saved(0, 0, 100), saved(1, 2, 0)],
  });
  expect(screen.getByRole('radio', { name: 'are，错误' })).toBeOnTheScreen();
  await press('继续练习');
  expect(report).toHaveBeenCalledWith(true);
  expect([...sentTo('point'), ...sentTo('recordUserPractic')]).toEqual([]);
});

it.each([
  { name: 'pages', tips: { title: 'be', content: [{ content: [] }, {}] }, pages: 2 },
  { name: 'no pages', tips: { title: 'be', content: [] }, pages: 1 },
  { name: 'a hint', tips: [{ content: [{ type: 'text', content: 'am' }] }], pages: 0 },
  { name: 'tips that are no JSON', tips: '{', pages: 0 },
])('shows $name before the questions, and goes back to them', async ({ tips, pages }) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const text = typeof tips === 'string' ? tips : JSON.stringify(tips);
  const content = { content: JSON.stringify(elements), tips: text };
  await open({ replies: { getTextbookContent: content } });
  for (let page = 1; page <= pages; page++) {
    expect(screen.getByText(`${page}/${pages}`)).toBeOnTheScreen();
    await press('下一个');
  }
  expect(screen.getByText('1. Question am')).toBeOnTheScreen();
  await press('上一个');
  expect(screen.getByText(pages ? `${pages}/${pages}` : '1. Question am')).toBeOnTheScreen();
});
