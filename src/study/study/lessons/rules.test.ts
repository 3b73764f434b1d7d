import type { PracticeAction } from '@/base/records';
import { actions } from '@/practice/actions';
import type { LessonTask, UnitLesson } from '../../plans/records';
import { isLocked, lessonFigures, starsOf, taskState } from './figures';
import { taskPicture } from './pictures';

const subs = (...actions: string[]) =>
  actions.map((action): PracticeAction => ({ action, contentid: 1, contentSize: 1, elementIdx: -1 }));
const task = (more: Partial<LessonTask>): LessonTask & { index: number } => ({ subs: [], index: 0, ...more });
const lesson = (more: Partial<UnitLesson>): UnitLesson => ({
  upId: 1,
  tbuId: 101,
  practiceIdx: 0,
  practice: [80, 0, 71].map((averageScore) => task({ averageScore })),
  ...more,
});

it.each([
  { name: 'the mean of what was scored, rounded up', is: { score: '76' } },
  { name: 'nothing before the first score', more: { practice: [task({})] }, is: {} },
  { name: 'the time', more: { practice: [], totalStudyTime: 75 }, is: { time: '1分15秒' } },
  {
    name: 'a test out of its total',
    test: true,
    more: { examScore: 87.6, totalScore: 100 },
    is: { score: '88', total: '/100' },
  },
])('a lesson shows $name', ({ more = {}, test, is }) => {
  expect(lessonFigures({ introduce: test ? 'test' : '' }, lesson(more))).toEqual(is);
});

it('locks a task until the one before it is done or studied again', () => {
  const group = (before: Partial<LessonTask>) => ({ title: '', practice: [task(before), task({})] });
  expect(isLocked({ block: true }, group({ progress: 60 }), 1)).toBe(true);
  expect(isLocked({ block: true }, group({ progress: 60, restudy: true }), 1)).toBe(false);
  expect(isLocked({ block: false }, group({ progress: 60 }), 1)).toBe(false);
  expect(isLocked({ block: true }, group({ progress: 60 }), 0)).toBe(false);
  expect([100, 30].map((progress) => taskState(task({ progress }), true))).toEqual(['done', 'locked']);
});

it('gives half stars from 10 points below a whole one', () => {
  expect([9, 10, 19, 20, 75, 100].map((score) => starsOf(score).join(' '))).toEqual([
    '0 0 0 0 0',
    '0.5 0 0 0 0',
    '0.5 0 0 0 0',
    '1 0 0 0 0',
    '1 1 1 0.5 0',
    '1 1 1 1 1',
  ]);
});

it.each([
  [['kidSpell', 'listen'], 'word'],
  [['Listen'], 'listen'],
  [['textDictation', 'read'], 'kidread'],
])('%j has the picture %s', (actions, picture) => {
  expect(taskPicture({ subs: subs(...actions) })).toBe(`assets/study/action-${picture}.png`);
});

it('shows the picture of a sentence for these actions only', () => {
  const isSentence = (action: string) => taskPicture({ subs: subs(action) }).endsWith('-sent.png');
  expect(Object.keys(actions).filter(isSentence)).toEqual([
    'map',
    'textDictation',
    'kidTextDictation',
    'make',
    'aiRead',
    'newread',
  ]);
});
