import type { PlanItem, UnitLesson } from '../plans/records';
import { TodayWords } from './TodayWords';

const plan: PlanItem = {
  tbId: 11690012,
  tmId: 5001,
  title: '核心词',
  lastStudyTbuId: 1169001202,
  lastStudyLessonId: 0,
  lastReviewTbuIdx: 2,
};

const lessonWith = (...progress: number[]): UnitLesson => ({
  upId: 9,
  tbuId: 1169001202,
  practiceIdx: 0,
  block: true,
  practice: progress.map((done, at) => ({
    progress: done,
    subs: [{ contentid: 70 + at, action: 'study', contentSize: 10, elementIdx: 9 }],
  })),
});

async function setUp(...progress: number[]) {
  const back = { lesson: lessonWith(...progress), offline: false };
  const unitProgress = jest.fn(async () => {
    if (back.offline) throw new Error('offline');
    return { groups: [back.lesson] };
  });
  // None was left after a first try whose reply was lost.
  const restudyAction = jest.fn(async () => 0);
  const reloadPlans = jest.fn();
  const navigate = jest.fn();
  const today = new TodayWords({ requests: { unitProgress, restudyAction }, reloadPlans, navigate });
  await today.setPlan(plan);
  return { back, today, unitProgress, restudyAction, reloadPlans, navigate };
}

it.each([
  { name: 'new words open', progress: [0, 0], half: 0, opens: 0 },
  { name: 'the review waits for the new words', progress: [50, 0], half: 1, asks: 'locked' },
  { name: 'a review that has begun stays open', progress: [50, 10], half: 1, opens: 1 },
  { name: 'a finished half asks first', progress: [100, 0], half: 0, asks: 'restudy' },
  { name: 'a half that is missing can not be opened', progress: [100], half: 1, asks: 'failed' },
])('$name', async ({ progress, half, opens, asks }) => {
  const { today, navigate } = await setUp(...progress);
  await today.press(half);
  expect(today.current().asks).toBe(asks);
  expect(navigate.mock.calls.map(([, { params }]) => params.curLessonIndex)).toEqual(
    opens === undefined ? [] : [opens],
  );
});

it('opens the freshly loaded lesson, once for two presses', async () => {
  const { back, today, unitProgress, navigate } = await setUp(0, 0);
  back.lesson = lessonWith(100, 0);
  await Promise.all([today.press(1), today.press(1)]);
  expect(unitProgress).toHaveBeenCalledTimes(2);
  expect(navigate.mock.calls).toEqual([
    [
      '/practice',
      {
        params: {
          ...back.lesson,
          curLessonIndex: 1,
          viewRecords: false,
          sourceTab: 'word',
          entry: 'study',
          backTab: '/word',
        },
      },
    ],
  ]);
});

it('shows what was done elsewhere, instead of offering to drop it', async () => {
  const { back, today, reloadPlans, navigate } = await setUp(0, 0);
  back.lesson = lessonWith(100, 0);
  await today.press(0);
  expect(today.current()).toMatchObject({ lesson: back.lesson, asks: undefined });
  expect(reloadPlans).toHaveBeenCalledTimes(1);
  expect(navigate).not.toHaveBeenCalled();
  await today.press(0);
  expect(today.current().asks).toBe('restudy');
});

it('follows another device that has gone on to the next lesson', async () => {
  const { back, today, reloadPlans } = await setUp(0, 0);
  back.lesson = { ...lessonWith(0, 0), practiceIdx: 5 };
  reloadPlans.mockImplementation(() => today.setPlan({ ...plan, lastStudyLessonId: 5 }));
  await today.press(0);
  await new Promise(setImmediate);
  expect(today.current()).toMatchObject({ lesson: back.lesson, asks: undefined, opening: undefined });
});

it('lets nothing happen after the tab was left', async () => {
  const { today, navigate, reloadPlans } = await setUp(100, 100);
  await today.press(0);
  const viewRecords = today.whileHere(today.viewRecords);
  const restudied = today.reStartStudy();
  today.hide();
  viewRecords();
  await restudied;
  await new Promise(setImmediate);
  expect(today.current()).toMatchObject({ asks: undefined, opening: undefined });
  expect(navigate).not.toHaveBeenCalled();
  expect(reloadPlans).not.toHaveBeenCalled();
});

it('shows the answers of a finished half from the first one, or drops them', async () => {
  const { back, today, restudyAction, reloadPlans, navigate } = await setUp(100, 100);
  await today.press(1);
  await today.viewRecords();
  const [, { params }] = navigate.mock.calls[0];
  expect(params).toMatchObject({ viewRecords: true, practice: [{}, { subs: [{ elementIdx: -1 }] }] });
  await today.reStartStudy();
  expect(restudyAction).toHaveBeenCalledWith({ upId: 9, planEncodes: ['0-71-study'] });
  expect(reloadPlans).toHaveBeenCalledTimes(1);
  back.offline = true;
  await today.reStartStudy();
  expect(today.current()).toMatchObject({ asks: 'failed', opening: undefined });
});

it('forgets the lesson of another plan at once, and ignores its late answer', async () => {
  const { today, unitProgress } = await setUp(0, 0);
  const next = today.setPlan({ ...plan, lastStudyTbuId: 1169001203, lastStudyLessonId: 5 });
  expect(today.current().lesson).toBeUndefined();
  await today.setPlan({ ...plan, lastReviewTbuIdx: 0 });
  await next;
  expect(today.current().lesson).toBeUndefined();
  expect(unitProgress).toHaveBeenCalledTimes(2);
});
