import { act, render, screen } from '@testing-library/react-native';
import { ActivityVisit } from '../activity/ActivityVisit';
import { heldReply, lessonOf, offline, refused, scriptedPractice, settled } from '../scripted';
import { PlainReport } from './PlainReport';

it.each([
  { name: 'tells of the lesson', reply: [{ studyTimeSum: 65, descRecords: [{}, {}] }], figures: true },
  { name: 'leads on without figures after a refusal', reply: refused, figures: false },
  { name: 'leads on without figures and without a network', reply: offline, figures: false },
])('$name', async ({ reply, figures }) => {
  const { practice, start } = scriptedPractice([lessonOf('answer:3')], {
    replies: { getUserActionStats: reply },
  });
  await start();
  await render(<PlainReport show myPractice={practice} onClose={() => {}} />);
  await act(settled);
  expect(screen.getByRole('button', { name: '完成' })).toBeEnabled();
  expect(screen.queryAllByText(/完成 2 题/)).toHaveLength(figures ? 1 : 0);
});

it.each([
  { name: 'failed without a network', figures: offline },
  { name: 'come late, and lack them', figures: [{ averageScore: 60, descRecords: [] }] },
])(
  'tells of the lesson by itself once the last answers have arrived, also when figures $name',
  async ({ figures }) => {
    jest.useFakeTimers({ doNotFake: ['setImmediate'] });
    const early = heldReply();
    const { practice, start, replies } = scriptedPractice([lessonOf('answer:3')], {
      replies: { getUserActionStats: early.reply, recordUserPractic: offline },
    });
    await start();
    const visit = new ActivityVisit(practice, () => {});
    void visit.save({ elementIdx: 2, score: 80, result: 'plum' });
    await render(<PlainReport show myPractice={practice} onClose={() => {}} />);
    if (figures === offline) early.release(offline);
    await act(settled);
    Object.assign(replies, { getUserActionStats: [{ descRecords: [{}] }], recordUserPractic: 1 });
    await act(() => jest.advanceTimersByTimeAsync(15_000));
    early.release(figures);
    await act(settled);
    expect(screen.getByText(/完成 1 题/)).toBeOnTheScreen();
    jest.useRealTimers();
  },
);
