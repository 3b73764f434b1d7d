import { act, render, screen, userEvent } from '@testing-library/react-native';
import { apiClient } from '@/net/apiClient';
import { sysStudentModel } from '@/net/models';
import { soundPlayer } from '@/platform/scripted/soundPlayer';
import { offline, refused, scriptedPractice, settled } from '@/practice/scripted';
import { toast } from '@/ui/toast';
import { type AnswerCardData, Card, type CardSource } from '.';

const feedback = (score: number | 'NA') => ({ score, improved_version: 'Better.', feedback: 'So-so.' });
const spoken = (score: number | 'NA') =>
  JSON.stringify({ recognitionResult: feedback(score), identificationResults: 'I like it.' });
const options = ['am', 'is', 'are'].map((content) => [{ type: 'text' as const, content }]);

const data = (action: string, card: Partial<AnswerCardData>): AnswerCardData => ({
  action,
  elementIdx: 3,
  tbuId: 200101,
  tbcId: 7001,
  item: { content: 'Do you like it?', choices: [{ answer: ['Yes, I do.'] }] },
  ...card,
});

const show = (card: AnswerCardData, source: CardSource = 'endCard') =>
  render(<Card cardData={card} source={source} />);

describe('an answer in the pupil’s own words', () => {
  it.each([
    { action: 'answer', score: 90, verdict: '太棒了' },
    { action: 'kidAnswer', score: 89, verdict: '有改进空间' },
    { action: 'answer', score: 59, verdict: '重新练习' },
    { action: 'answer', score: 'NA' as const, verdict: '重新练习' },
    { action: 'read&answer', score: 'NA' as const, verdict: undefined },
    { action: 'listen&answer', score: 'NA' as const, verdict: undefined },
    { action: 'listen&answer', score: 59, verdict: '有改进空间' },
  ])('to "$action" that scored $score: $verdict', async ({ action, score, verdict }) => {
    await show(data(action, { result: spoken(score) }));
    const shown = ['太棒了', '非常完美', '有改进空间', '重新练习'].filter((text) => screen.queryByText(text));
    expect(shown).toEqual(verdict ? [verdict] : []);
    for (const text of ['Do you like it?', 'I like it.', 'Yes, I do.']) {
      expect(screen.getByText(text)).toBeOnTheScreen();
    }
  });

  it('shows no reference where contents write "null", and nothing of a result that can’t be read', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    await show(data('answer', { result: '{', item: { content: 'Why?', choices: [{ answer: ['null'] }] } }));
    expect(screen.getByText('重新练习')).toBeOnTheScreen();
    expect(screen.queryByText('参考答案')).toBeNull();
  });

  it.each([
    { lines: ['_', 'I am Tom.'], order: ['Q', 'Who are you?', 'A', 'I am Tom.'] },
    { lines: ['Who is it?', 'It is _.'], order: ['Q', 'Who is it?', 'A', 'Who are you?'] },
  ])('to $lines stands where the talk has its gap', async ({ lines, order }) => {
    const content = lines.map((line) => ({ type: 'text' as const, content: line }));
    const result = JSON.stringify({ recognitionResult: 'Who are you?', evaluationResults: feedback(70) });
    await show(data('ask', { result, item: { content } }));
    const texts = screen.getAllByText(/^(Q|A)$|Who|Tom/).map(({ children }) => children[0]);
    expect(texts).toEqual(order);
  });
});

describe('a choice', () => {
  const item = { content: 'He _ a boy.', choices: [{ options, answer: [1, 2] as unknown as string[] }] };
  it.each([
    // Any of the right options will do, also the second one.
    { action: 'select', result: { curSelection: 2 }, score: 50, verdict: '首次出错', right: ['is', 'are'] },
    { action: 'select', result: { curSelection: 0 }, score: 0, verdict: '连续出错', right: ['is', 'are'] },
    { action: 'select', result: { curSelection: 2 }, verdict: '太棒了', right: ['is', 'are'] },
    { action: 'read&choose', result: { selected: 1 }, score: 100, verdict: '太棒了', right: ['is'] },
    { action: 'read&choose', result: { select: '1' }, score: 0, verdict: '真可惜', right: ['is'] },
  ])('in "$action" that scored $score: $verdict', async ({ action, result, score, verdict, right }) => {
    const source = score === undefined ? 'wrongQuestion' : 'endCard';
    await show(data(action, { item, result: JSON.stringify(result), score }), source);
    expect(screen.getByText(verdict)).toBeOnTheScreen();
    const marked = right.map((text) => screen.getByRole('radio', { name: `${text}，正确` }));
    expect(screen.getAllByRole('radio', { name: /，正确$/ })).toEqual(marked);
  });

  it('is right whatever it is where the question leaves it open', async () => {
    const open = { ...item, choices: [{ options, answer: [-1] as unknown as string[] }] };
    await show(data('watch&choose', { item: open, result: '{"selected":2}', score: 100 }));
    expect(screen.getAllByRole('radio', { name: /，(正确|错误)$/ })).toHaveLength(1);
  });
});

it.each([
  { typed: ['am', 'are '], score: 100, verdict: '太棒了', wrong: [] },
  { typed: ['am', 'are'], score: 50, verdict: '首次出错', wrong: [] },
  { typed: ['am', 'is'], score: 25, verdict: '连续出错', wrong: ['is'] },
])('marks the gaps of $typed: $verdict', async ({ typed, score, verdict, wrong }) => {
  const item = { content: 'I _ here. They _ there.', choices: [{ answer: ['am'] }, { answer: ['are'] }] };
  await show(data('complete', { item, result: JSON.stringify(typed), score }));
  expect(screen.getByText(verdict)).toBeOnTheScreen();
  const struck = typed.filter((text) => {
    const style = [screen.getAllByText(text.trim())[0]!.props.style].flat(3);
    return style.some((one) => one?.textDecorationLine === 'underline line-through');
  });
  expect(struck).toEqual(wrong);
});

it('plays one recording at a time, also while the next one loads', async () => {
  const sentence = (elementIdx: number) =>
    data('listen', { elementIdx, score: 89.6, audio: `stu/42/r/${elementIdx}.wav` });
  await render(
    <>
      <Card cardData={sentence(0)} source="endCard" />
      <Card cardData={sentence(1)} source="endCard" />
    </>,
  );
  expect(screen.getAllByLabelText('90 分')).toHaveLength(2);
  const [first, second] = screen.getAllByRole('button', { name: 'Play' });
  await userEvent.press(first!);
  await userEvent.press(second!);
  expect(soundPlayer.sounds.map(({ state }) => state)).toEqual(['released', 'idle']);
  await act(async () => soundPlayer.sounds.at(-1)?.loaded());
  await userEvent.press(second!);
  expect(soundPlayer.sounds.map(({ state }) => state)).toEqual(['released', 'released']);
});

it('tells at least the name and the score of an action that it doesn’t know', async () => {
  await show(data('role', { score: 87.6, item: { content: '', title: 'At the shop' } }));
  for (const text of ['role', '88', 'At the shop']) expect(screen.getByText(text)).toBeOnTheScreen();
});

describe('the star', () => {
  it.each([
    { reply: 1, said: ['已移出错题本', '已加入错题本'] },
    { reply: refused, said: [] },
    // The change waits for the network.
    { reply: offline, said: [], isOn: false },
  ])('stays as the pupil wants it unless that is refused', async ({ reply, said, isOn = true }) => {
    await sysStudentModel.setData({ usId: 42 });
    const { practice, sentTo } = scriptedPractice([], { replies: { cancel: reply, add: reply } });
    Object.assign(apiClient, practice.services.client);
    const say = jest.spyOn(toast, 'say').mockImplementation();
    say.mockClear();
    await show(data('answer', { result: spoken(40), isFavorite: true }), 'wrongQuestion');
    const star = () => screen.getByRole('checkbox', { name: '错题本' });
    await userEvent.press(star());
    await act(settled);
    expect(sentTo('cancel')).toMatchObject([{ action: 'answer', tbuId: 200101, tbcId: 7001, elementIdx: 3 }]);
    if (said.length > 0) {
      await userEvent.press(star());
      await act(settled);
      expect(sentTo('add')).toMatchObject([{ elementIdx: 3, result: spoken(40) }]);
    }
    expect(say.mock.calls.map(([text]) => text)).toEqual(said);
    expect(screen.getByRole('checkbox', { name: '错题本', checked: isOn })).toBeOnTheScreen();
  });
});
