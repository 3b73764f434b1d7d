import { heldReply, lessonOf, refused, scriptedPractice, settled } from '../scripted';
import { Stage } from './Stage';

function enter(
  lessons: Parameters<typeof scriptedPractice>[0],
  script?: Parameters<typeof scriptedPractice>[1],
) {
  const scripted = scriptedPractice(lessons, script);
  const stage = new Stage(scripted.practice);
  const seen: string[] = [];
  // React draws after the handler that changed something.
  const look = () => {
    const { shows, action } = stage.current();
    const now = shows === 'activity' ? `${action?.action}` : shows;
    if (now !== seen.at(-1)) seen.push(now);
  };
  stage.subscribe(() => queueMicrotask(look));
  stage.open({ upId: 900, tbuId: 1, practiceIdx: 0, practice: lessons });
  return { ...scripted, stage, seen };
}

it('goes from lesson to lesson without showing a finished activity again', async () => {
  const { practice, stage, seen, moves } = enter([lessonOf('study:3'), lessonOf('review:3')]);
  await settled();
  for (let lesson = 0; lesson < 2; lesson++) {
    await stage.showEnd(true);
    void stage.showEnd(false);
    practice.endLesson();
    await settled();
  }
  expect(seen.slice(1)).toEqual([
    'study',
    'saving',
    'report',
    'changing',
    'review',
    'saving',
    'report',
    'changing',
  ]);
  expect(moves).toEqual(['/study']);
});

it('opens the report once the running saves have settled', async () => {
  const saving = heldReply();
  const { practice, stage } = enter([lessonOf('study:3')]);
  await settled();
  void practice.saves.track('0-7001-study', saving.reply);
  void stage.showEnd(true);
  await settled();
  expect(stage.current().shows).toBe('saving');
  saving.release();
  await settled();
  expect(stage.current().shows).toBe('report');
});

it('tells actions apart by their record, and starts the lesson afresh after a restudy', async () => {
  const { practice, stage } = enter([lessonOf('study:3 study:3')]);
  await settled();
  const first = stage.current();
  practice.setCurAction(1);
  expect(stage.current()).toMatchObject({ shows: 'activity', turn: first.turn + 1 });

  await stage.showEnd(true);
  const restudied = practice.restudyAction();
  void stage.showEnd(false);
  expect(stage.current().shows).toBe('changing');
  await restudied;
  expect(stage.current()).toMatchObject({ shows: 'activity', action: first.action });
});

it('keeps the report open when a restudy is refused', async () => {
  const { practice, stage, replies } = enter([lessonOf('study:3')]);
  await settled();
  await stage.showEnd(true);
  replies.restudyAction = refused;
  await practice.restudyAction();
  expect(stage.current().shows).toBe('report');
});

it.each([undefined, { practice: 'x' }])('says that %j is gone, and goes back', (params) => {
  const { practice, toasts, moves } = scriptedPractice([]);
  new Stage(practice).open(params);
  expect([toasts, moves]).toEqual([['内容不存在或已删除'], [['back', undefined]]]);
});
