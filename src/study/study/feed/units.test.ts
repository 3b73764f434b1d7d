import { buildUnit, unitDisplayTitle } from './units';

it('gathers tasks under their labels, whole numbers first, and under the lesson without one', () => {
  const tags = ['句子', '', '2', '句子', '1'];
  const practice = tags.map((tasktag, at) => ({ title: `${at}`, tasktag, subs: [] }));
  const lesson = { name: 'Lesson', upId: 1, tbuId: 101, practiceIdx: 0, practice };
  const unit = buildUnit({ tbuId: 101, idx: 1, title: 'Unit 1' }, { groups: [lesson], examScore: 88 });
  expect(unit.examScore).toBe(88);
  expect(
    unit.lessons[0]?.practiceGroup.map(({ title, practice: tasks }) => [
      title,
      tasks.map(({ index }) => index),
    ]),
  ).toEqual([
    ['1', [4]],
    ['2', [2]],
    ['句子', [0, 3]],
    ['Lesson', [1]],
  ]);
});

it('calls a unit without a title by its book', () => {
  const units = [{ tbuId: 101, idx: 1, title: '' }];
  const plan = { tbId: 1, tmId: 1, title: 'book', units };
  expect([0, 1].map((unit) => unitDisplayTitle(plan, unit))).toEqual(['book', '']);
});
