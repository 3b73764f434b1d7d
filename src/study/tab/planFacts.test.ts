import { planFacts, planProgress } from './planFacts';

const plan = { tbId: 1, tmId: 1, title: 'book' };

it.each([
  {
    name: 'a textbook',
    fields: { content: 'A,B和C', level: 'A1', totalStudyTime: 61 },
    is: 'A·B·C A1 1分1秒',
  },
  { name: 'a new textbook', fields: { totalStudyTime: 0, lastStudyTitle: 'L1' }, is: '-- -- 未学习' },
  { name: 'a long study', fields: { totalStudyTime: 6000 }, is: '-- -- 100分钟' },
])('$name shows its facts', ({ fields, is }) => {
  const facts = planFacts({ ...plan, ...fields }, 'study');
  expect(facts.map(({ text }) => text).join(' ')).toBe(is);
});

it('says how far the pupil has come', () => {
  expect(planProgress({ ...plan, totalStudyTime: 0, lastStudyTitle: 'L1' }, 'study')).toEqual([
    '学习记录: 无',
  ]);
  expect(planProgress({ ...plan, totalStudyTime: 9, lastStudyTitle: 'L1' }, 'study')).toEqual([
    '学习记录: L1',
  ]);
  expect(planProgress({ ...plan, progress: 17, wordCount: 120 }, 'word')).toEqual(['掌握程度: 17%', '120词']);
});
