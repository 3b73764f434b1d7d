import { readPlan, readProgress } from './readers';

it('reads figures and yes or no that come as texts, and lists that come as null', () => {
  const task = { title: null, progress: '100', averageScore: '82.5', restudy: '0', subs: null };
  const tidy = { title: '', progress: 100, averageScore: 82.5, restudy: false, subs: [] };
  const half = { finishedWordNum: null, totalWordNum: '10' };
  expect(readPlan({ tbId: '2001', title: '2027', wordCount: null, lesson: { practice: [half] } })).toEqual({
    tbId: 2001,
    title: '2027',
    lesson: { practice: [{ totalWordNum: 10 }] },
  });
  const lesson = { upId: 900, name: null, tbuId: '200101', totalStudyTime: '61', block: '1' };
  expect(readProgress({ groups: [{ ...lesson, practice: [task] }, { practice: null }] })).toEqual({
    groups: [
      { upId: 900, tbuId: 200101, totalStudyTime: 61, block: true, practice: [tidy] },
      { practice: [] },
    ],
  });
});
