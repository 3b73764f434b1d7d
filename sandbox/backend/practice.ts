import {
  filled,
  integer,
  listOf,
  looseId,
  number,
  oneOf,
  optional,
  Refusal,
  record,
  string,
  within,
} from '../http/shape.ts';
import { averageScore, isAllKnown } from '../rules/progress.ts';
import { isWordAction } from '../rules/statistics.ts';
import type { World } from '../world.ts';
import { type RecordRow, recordsOf } from './lessons.ts';
import { isFavourite } from './notebooks.ts';
import { type Routes, route } from './routes.ts';

export const sourceTab = oneOf('study', 'word', 'other', 'unknown');
const seconds = within(0, 24 * 3600);

const practiceRecord = {
  usId: integer,
  upId: looseId,
  planEncode: filled,
  elementIdx: within(0, 9999),
  score: within(-1, 100),
  result: string,
  audio: string,
  studyTime: seconds,
  subTime: seconds,
  listenTime: optional(number),
  sourceTab,
};

const actions = record({ usId: integer, upId: looseId, planEncodes: listOf(filled) });

export const practiceRoutes = (world: World): Routes => ({
  'POST /api/record/recordUserPractic': route(record(practiceRecord), (saved) => {
    saveRecord(world, saved);
    return 1;
  }),
  'POST /api/record/recordUserPractics': route(listOf(record(practiceRecord)), (list) => {
    world.store.transaction(() => {
      for (const saved of list) saveRecord(world, saved);
    });
    return list.length;
  }),
  // A shared practice shows another student's answers.
  'POST /api/record/getUserPracticRecords': route(
    record({ usId: integer, upId: looseId, planEncode: filled }),
    ({ usId, upId, planEncode }) => {
      checkUnit(world, usId, upId);
      return actionRecords(world, upId, planEncode).map(practiceRecordOf);
    },
    'reader',
  ),
  'POST /api/record/doSystemSkip': route(actions, ({ usId, upId, planEncodes }) =>
    planEncodes.map((code) => {
      const { contentSize } = findAction(world, usId, upId, code);
      return { isAllSkipped: isAllKnown(actionRecords(world, upId, code), contentSize) };
    }),
  ),
  'POST /api/record/restudyAction': route(actions, ({ usId, upId, planEncodes }) => {
    world.store.transaction(() => {
      for (const code of planEncodes) {
        findAction(world, usId, upId, code);
        world.store.sql.run`delete from record where upId = ${upId} and planEncode = ${code}`;
        world.store.sql.run`insert into restudy values (${upId}, ${code}) on conflict do nothing`;
      }
    });
    return planEncodes.length;
  }),
  'POST /api/record/getUserActionStats': route(actions, ({ usId, upId, planEncodes }) => {
    checkUnit(world, usId, upId);
    return planEncodes.map((code) => {
      const records = actionRecords(world, upId, code);
      return {
        averageScore: averageScore(records),
        studyTimeSum: records.reduce((sum, { studyTime }) => sum + studyTime, 0),
        descRecords: records.toSorted((a, b) => b.at - a.at).map(practiceRecordOf),
      };
    });
  }),
  'POST /api/record/getUserActionStatsWordStyle': route(actions, ({ usId, upId, planEncodes }) =>
    wordStatistics(world, usId, upId, planEncodes),
  ),
  'POST /api/record/recordUserPracticWithoutBook': route(
    record({
      usId: integer,
      action: filled,
      sourceTab,
      title: string,
      score: oneOf(100),
      wordNum: oneOf(0),
      studyTime: within(1, 600),
      result: string,
      upId: optional(looseId),
      planEncode: optional(string),
      sourceTbuId: optional(looseId),
      sourceTbcId: optional(looseId),
    }),
    ({ usId, action, studyTime, upId, sourceTbuId }) => {
      const tbuId = upId ? checkUnit(world, usId, upId) : (sourceTbuId ?? null);
      logStudy(world, { usId, action, element: '', tbuId, studyTime, listenTime: 0 });
      return 1;
    },
  ),
});

interface SavedRecord {
  usId: number;
  upId: number;
  planEncode: string;
  elementIdx: number;
  score: number;
  result: string;
  audio: string;
  studyTime: number;
  subTime: number;
  listenTime?: number;
  sourceTab: string;
}

/** Keeps the last record of each element and logs the study that it adds. */
export function saveRecord(world: World, saved: SavedRecord, at = world.now()): void {
  const { usId, upId, elementIdx, score, result, audio, studyTime, subTime, listenTime = 0 } = saved;
  const action = findAction(world, usId, upId, saved.planEncode);
  if (elementIdx >= action.contentSize) {
    throw new Refusal(`elementIdx: the content has ${action.contentSize} elements, got ${elementIdx}`);
  }
  const { sql } = world.store;
  const restudy = sql.get`select 1 from restudy where upId = ${upId} and planEncode = ${saved.planEncode}`;
  const earlier = actionRecords(world, upId, saved.planEncode).find((row) => row.elementIdx === elementIdx);
  sql.run`
    insert or replace into record values (
      ${upId}, ${saved.planEncode}, ${elementIdx}, ${usId}, ${score}, ${result}, ${audio},
      ${studyTime}, ${subTime}, ${listenTime}, ${saved.sourceTab}, ${restudy ? 1 : 0}, ${at})`;
  if (score < 0) return;
  // An element that is answered again goes on counting from the seconds of its first record.
  const counted = earlier && earlier.studyTime <= studyTime ? earlier : { studyTime: 0, listenTime: 0 };
  logStudy(
    world,
    {
      usId,
      action: action.action,
      element:
        (isWordAction(action.action) && world.catalogue.elementTexts(action.contentid)[elementIdx]) ||
        `${saved.planEncode}-${elementIdx}`,
      tbuId: action.tbuId,
      studyTime: studyTime - counted.studyTime,
      listenTime: Math.max(listenTime - counted.listenTime, 0),
    },
    at,
  );
}

interface Study {
  usId: number;
  action: string;
  element: string;
  tbuId: number | null;
  studyTime: number;
  listenTime: number;
}

function logStudy({ store, now }: World, study: Study, at = now()): void {
  const { usId, action, element, tbuId, studyTime, listenTime } = study;
  store.sql.run`
    insert into studyLog values (
      ${usId}, ${at}, ${action}, ${element}, ${tbuId}, ${Math.round(studyTime)}, ${listenTime})`;
}

/** The unit that a practice id stands for. */
function checkUnit({ store }: World, usId: number, upId: number): number {
  const unit = store.sql.get`select tbuId from practiceUnit where upId = ${upId} and usId = ${usId}`;
  if (!unit) throw new Refusal(`upId: ${upId} is no unit of student ${usId}`);
  return unit.tbuId as number;
}

function findAction(world: World, usId: number, upId: number, code: string) {
  const tbuId = checkUnit(world, usId, upId);
  const action = world.catalogue.action(tbuId, code);
  if (!action) throw new Refusal(`planEncode: unit ${tbuId} has no action "${code}"`);
  return { ...action, tbuId };
}

function actionRecords({ store }: World, upId: number, code: string): RecordRow[] {
  return store.sql.all`
    select * from record where upId = ${upId} and planEncode = ${code} order by elementIdx
  ` as unknown as RecordRow[];
}

function practiceRecordOf({ at, restudy, ...row }: RecordRow) {
  return { ...row, restudy: restudy === 1, gmtCreated: new Date(at).toISOString() };
}

/** The report of a lesson of words: one row for each word, and its results in each action. */
function wordStatistics(world: World, usId: number, upId: number, planEncodes: string[]) {
  const found = planEncodes.map((code) => findAction(world, usId, upId, code));
  const nameOf = new Map(planEncodes.map((code, at) => [code, found[at]]));
  const records = recordsOf(world, upId).filter((row) => row.score >= 0 && nameOf.has(row.planEncode));
  const results = records.map(({ planEncode, elementIdx, score, result }) => {
    const { action, contentid: tbcid } = nameOf.get(planEncode) ?? { action: '', contentid: 0 };
    return { action, elementIdx, tbcid, score, result };
  });
  const tbuId = checkUnit(world, usId, upId);
  const rows = [...new Set(found.map(({ contentid }) => contentid))].flatMap((tbcid) =>
    world.catalogue.elementTexts(tbcid).map((content, elementIdx) => {
      const own = results.filter((result) => result.tbcid === tbcid && result.elementIdx === elementIdx);
      const 收藏 = isFavourite(world, { usId, type: 0, tbuId, tbcId: tbcid, elementIdx });
      return { elementIdx, tbcid, content, ipa: averageScore(own), 收藏, practised: own.length > 0 };
    }),
  );
  const practised = rows.filter((row) => row.practised);
  return {
    学习时长: records.reduce((sum, { studyTime }) => sum + studyTime, 0),
    得分: averageScore(records),
    去重数量: practised.length,
    子维度: practised.map(({ practised: _, ...row }) => row),
    记录: results,
  };
}
