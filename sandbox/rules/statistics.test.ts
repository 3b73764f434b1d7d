import { wordLedger } from './ledger.ts';
import { type LogEntry, newWords, signedDays, studyStatistics } from './statistics.ts';

const NOW = new Date(2026, 4, 10, 20).getTime(); // a Sunday
const HOUR = 3600 * 1000;

function entry(daysAgo: number, changes: Partial<LogEntry> = {}): LogEntry {
  return {
    at: NOW - daysAgo * 24 * HOUR,
    action: 'study',
    element: 'apple',
    studyTime: 600,
    ...changes,
  };
}

it('counts a word once a day however often it was practised, skipped ones not at all', () => {
  const twice = [
    entry(0),
    entry(0, { action: 'spell' }),
    entry(0, { element: 'pear', score: -1 }),
    entry(0, { action: 'answer', element: '0-7-answer-1' }),
  ];
  expect(studyStatistics(twice, () => 20, NOW)).toMatchObject({
    日学习时长: 2400,
    日单词数: 1,
    日习题数量: 1,
    日听力时长: 0,
    日口语时长: 600,
  });
});

it('ends the week on Sunday and signs only the days that reached the goal', () => {
  const monday = entry(6, { studyTime: 1200 });
  const sundayBefore = entry(7, { studyTime: 1200 });
  const stats = studyStatistics([entry(0), monday, sundayBefore], () => 20, NOW);
  expect(stats).toMatchObject({ 周学习时长: 1800, signDays: 1, 累计学习时长: 3000 });
  expect(stats.periodStats.month.signDays).toBe(2);
});

it('signs each day by the goal that it had', () => {
  const [before, after] = [entry(2), entry(1)];
  expect(signedDays([before, after], (midnight) => (midnight < before.at ? 10 : 20))).toEqual([
    new Date(2026, 4, 8).getTime(),
  ]);
});

it('takes only what was never studied before for new words', () => {
  expect(newWords([entry(40), entry(1), entry(1, { element: 'pear' })], NOW - 30 * 24 * HOUR)).toBe(1);
});

it('knows a word as safe once it was spelled right twice, and as lost when the last spelling was wrong', () => {
  const spellings = { apple: [100, 100], pear: [100], plum: [100, 0], fig: [0], lime: [] };
  const log = Object.entries(spellings).flatMap(([element, scores]) =>
    scores.map((score) => ({ ...entry(0, { element, action: 'spell' }), score })),
  );
  expect(wordLedger(Object.keys(spellings), log)).toEqual({
    confirmed: ['apple'],
    pending: ['lime'],
    regressed: ['plum'],
    unskilled: ['pear', 'fig'],
  });
});
