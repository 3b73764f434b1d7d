import { practiceUnitId, unitLessons } from '../backend/lessons.ts';
import type { Unit } from '../content/types.ts';
import type { World } from '../world.ts';

/** The first of a unit's actions of this name. */
export function placeOf(world: World, tbuId: number, name: string) {
  for (const lesson of world.catalogue.unit(tbuId)?.lessons ?? []) {
    for (const [at, task] of lesson.practice.entries()) {
      const action = task.subs.find((one) => one.action === name);
      if (action) return { ...action, practiceIdx: lesson.practiceIdx, at };
    }
  }
  throw new Error(`No "${name}" in unit ${tbuId}`);
}

/** The parameters with which the app opened the practice of an action. */
export function openedPractice(world: World, usId: number, tbuId: number, name: string) {
  const { practiceIdx, at, ...action } = placeOf(world, tbuId, name);
  const lesson = unitLessons(world, usId, world.catalogue.unit(tbuId) as Unit, tbuId)[practiceIdx];
  if (!lesson) throw new Error(`No lesson ${practiceIdx} in unit ${tbuId}`);
  const tbTitle = world.catalogue.book(Math.floor(tbuId / 100))?.title;
  const upId = practiceUnitId(world, usId, tbuId);
  const visit = { curLessonIndex: at, viewRecords: false, sourceTab: 'study', entry: 'study', tbTitle };
  return { params: { ...lesson, upId, ...visit }, name: lesson.name, contentid: action.contentid, tbTitle };
}
