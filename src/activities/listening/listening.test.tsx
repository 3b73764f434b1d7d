import { act, screen, userEvent } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { soundPlayer } from '@/platform/scripted/soundPlayer';
import { calm, openActivity, press } from '@/practice/openActivity';
import { heldReply, offline } from '@/practice/scripted';
import { ListenAnswer } from './ListenAnswer';
import { ListenChoose } from './ListenChoose';

const tips = '{"wholeAudio":"talk.mp3"}';

describe('answering after listening', () => {
  const elements = ['At home.', 'null'].map((answer, i) => ({
    content: `Question ${i}`,
    choices: [{ answer: [answer], audio: ['/home.mp3'] }],
  }));
  const open = (replies: object) =>
    openActivity(ListenAnswer, {
      actions: 'listen&answer:2',
      elements,
      replies: { getTextbookContent: { content: JSON.stringify(elements), tips }, ...replies },
    });

  it('gives each answer to its own question, whichever is heard first', async () => {
    const slow = heldReply();
    const { answering } = await open({});
    answering.hears = [slow.reply() as Promise<string>, 'second'];
    await press('录音回答第1题');
    await press('录音回答第2题');
    expect(answering.recordings).toBe(1);
    await press('结束录音');
    await press('录音回答第2题');
    await press('结束录音');
    await act(async () => slow.release('first'));
    expect(screen.getByText('2/2')).toBeOnTheScreen();
    expect(screen.getByText('first')).toBeOnTheScreen();

    await press('录音回答第1题');
    await press('播放');
    expect(soundPlayer.sounds.at(-1)?.source.url).toContain('talk.mp3');
    expect(screen.queryByRole('button', { name: '结束录音' })).toBeNull();
    expect(screen.getByText('first')).toBeOnTheScreen();
  });

  it('grades all together, and again what the teacher had no grade for', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    const replies = [{ score: 'NA' }, offline, { score: 90, feedback: 'Good.' }];
    const { answering, sentTo } = await open({ answer: () => replies.shift() });
    answering.hears = ['first', 'second'];
    for (const number of [1, 2]) {
      await press(`录音回答第${number}题`);
      await press('结束录音');
    }
    await press('提交');
    expect(screen.getAllByText('批改异常')).toHaveLength(2);
    expect(sentTo('recordUserPractic')).toMatchObject([{ elementIdx: 0, score: 0, listenTime: 0 }]);
    expect(sentTo('answer')).toMatchObject([
      { ref_answer: 'At home.' },
      { ref_answer: '', user_answer: 'second' },
    ]);
    const [, again] = screen.getAllByRole('button', { name: '重新批改' });
    if (again) await userEvent.press(again);
    await calm();
    expect(screen.getByText('非常完美')).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: '下一个' })).toBeEnabled();
    expect([sentTo('add'), sentTo('point')]).toEqual([[], []]);
  });
});

it('praises only when all choices are right, and takes a digit for no place', async () => {
  const choice = (answer: unknown[]) => ({
    choices: [{ answer: answer as string[], options: ['yes', 'no'] }],
  });
  const choose = async (...options: string[]) => {
    for (const [at, name] of options.entries()) {
      const option = screen.getAllByRole('radio', { name })[at];
      if (option) await userEvent.press(option);
    }
    await press('提交');
  };
  const right = await openActivity(ListenChoose, {
    actions: 'listen&choose:2',
    elements: [choice([0]), choice([1, 0])],
  });
  await choose('yes', 'no');
  expect(soundPlayer.sounds.at(-1)?.source.url).toContain('sucess');
  expect(right.sentTo('point')).toMatchObject([{ amount: 2 }]);
  expect(AccessibilityInfo.announceForAccessibility).toHaveBeenLastCalledWith('答对 2 题，共 2 题');

  const wrong = await openActivity(ListenChoose, { actions: 'listen&choose:1', elements: [choice(['0'])] });
  await choose('yes');
  expect(wrong.sentTo('recordUserPractic')).toMatchObject([{ score: 0 }]);
  expect(soundPlayer.sounds).toEqual([]);
});
