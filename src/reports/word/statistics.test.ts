import { cellOf, columnLabel, columnsOf, inContentOrder } from './statistics';

const row = { tbcid: 1, elementIdx: 0, content: 'apple' };

it.each([
  { action: 'study', score: 60, cell: 'passed' },
  { action: 'kidRecall', score: 59, cell: 'failed' },
  { action: 'review', score: 69, cell: 'failed' },
  { action: 'kidReview', score: 70, cell: 'passed' },
  { action: 'study', score: -1, cell: undefined },
  { action: 'spell', score: 100, result: '{"totalTimes":3,"successTimes":1}', cell: { misspelt: 2 } },
  { action: 'kidSpell', score: 100, result: '{"totalTimes":1,"successTimes":1}', cell: { misspelt: 0 } },
  { action: 'spell', score: 100, result: '', cell: undefined },
  { action: 'spell', score: 100, result: '{', cell: undefined },
])('tells of $score in "$action" with "$result": $cell', ({ cell, ...record }) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const records = [
    { ...row, ...record, tbcid: 2 },
    { ...row, ...record },
  ];
  expect(cellOf(records, row, record.action)).toEqual(cell);
  expect(cellOf(records, { ...row, elementIdx: 5 }, record.action)).toBeUndefined();
});

it('has a column for each action, and the words in the order of their contents', () => {
  const action = (name: string) => ({ action: name, contentid: 1, contentSize: 1, elementIdx: 0 });
  expect(columnsOf(['study', 'spell', 'study'].map(action)).map(columnLabel)).toEqual(['单词', '拼写']);
  expect(['kidMap', 'ipa&choose', 'video'].map(columnLabel)).toEqual(['辩词', '结果', '']);
  const rows = [
    [2, 0],
    [1, 3],
    [1, 1],
  ].map(([tbcid = 0, elementIdx = 0]) => ({ ...row, tbcid, elementIdx }));
  expect(inContentOrder(rows).map(({ tbcid, elementIdx }) => [tbcid, elementIdx])).toEqual([
    [1, 1],
    [1, 3],
    [2, 0],
  ]);
});
