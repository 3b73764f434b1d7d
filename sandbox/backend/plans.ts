import { actionsOf, type StrategyId, strategyOf, withStrategy } from '../catalogue.ts';
import { plainBookId } from '../content/index.ts';
import type { Textbook, Unit } from '../content/types.ts';
import { flag, integer, oneOf, optional, Refusal, record, within } from '../http/shape.ts';
import { averageScore } from '../rules/progress.ts';
import { studyOptions, type WordCounts, wordPlanFigures } from '../rules/wordPlan.ts';
import type { World } from '../world.ts';
import { examResult, practiceUnitId, recordsOf, unitLessons } from './lessons.ts';
import { type Routes, route } from './routes.ts';

export interface PlanRow {
  usId: number;
  /** The plain ids of the book and of the unit. */
  tbId: number;
  tbuId: number;
  strategyId: StrategyId;
  practiceIdx: number;
  studyNum: number;
  reviewNum: number;
  studing: number;
  /** Counts up: the plan with the highest is the one studied last. */
  lastUse: number;
}

const position = { usId: integer, tbId: integer, tbuId: integer, practiceIdx: within(0, 99) };
const amount = within(0, 1000);
const strategyId = optional(oneOf(0, 11, 12));

export const planRoutes = (world: World): Routes => ({
  'GET /api/record/getUserStudyStructure': route(record({ usId: integer }), ({ usId }) =>
    plansOf(world, usId, 'textbooks').map((plan, _, all) => textbookPlan(world, plan, all)),
  ),
  'GET /api/record/getUserStudyStructureOfWord': route(record({ usId: integer }), ({ usId }) =>
    plansOf(world, usId, 'word books').map((plan, _, all) => wordPlan(world, plan, all)),
  ),
  'GET /api/record/getUnitProgress': route(record({ usId: integer, tbuId: integer }), ({ usId, tbuId }) => {
    const unit = world.catalogue.unit(tbuId);
    if (!unit) throw new Refusal(`tbuId: no unit ${tbuId}`);
    const groups = unitLessons(world, usId, unit, tbuId);
    const scores = groups.flatMap(({ practice }) => practice.map((task) => task.averageScore || -1));
    return { groups, ...examResult(unit, averageScore(scores.map((score) => ({ score })))) };
  }),
  'GET /api/record/getStudyOptions': route(record({ usId: integer, tbId: integer }), ({ usId, tbId }) => {
    const book = findBook(world, tbId);
    const { all, studied } = countWords(world, usId, book, strategyOf(tbId));
    const plan = findPlan(world, usId, tbId, strategyOf(tbId));
    return { options: studyOptions(all - studied), current: plan?.studyNum || 10 };
  }),

  'POST /api/user/setLastStudy': route(record({ ...position, isWord: flag }), (fields) => {
    const { usId, tbId, tbuId, practiceIdx, isWord } = fields;
    if (findBook(world, tbId).isDict !== isWord) {
      throw new Refusal(`isWord: book ${tbId} is ${isWord ? 'no' : 'a'} word book`);
    }
    const plan = findPlan(world, usId, tbId, strategyOf(tbId));
    if (!plan?.studing) throw new Refusal(`tbId: student ${usId} has no plan for book ${tbId}`);
    writePlan(world, { ...plan, tbuId: unitOf(world, tbId, tbuId), practiceIdx, lastUse: nextUse(world) });
    return 1;
  }),
  'POST /api/user/addStudentStudy': route(
    record({ ...position, strategyId, studyNum: amount, reviewNum: amount, studing: oneOf(true) }),
    (fields) => {
      const { usId, tbId, practiceIdx, studyNum, reviewNum } = fields;
      writePlan(world, {
        usId,
        tbId: plainBookId(tbId),
        tbuId: unitOf(world, tbId, fields.tbuId),
        strategyId: chooseStrategy(findBook(world, tbId), strategyOf(tbId) || fields.strategyId),
        practiceIdx,
        studyNum,
        reviewNum,
        studing: 1,
        lastUse: nextUse(world),
      });
      return 1;
    },
  ),
  'POST /api/user/updateStudentStudy': route(
    record({
      ...position,
      strategyId,
      studyNum: optional(amount),
      reviewNum: optional(amount),
      studing: flag,
    }),
    ({ usId, tbId, tbuId, practiceIdx, studyNum, reviewNum, studing, ...fields }) => {
      const strategy = chooseStrategy(findBook(world, tbId), strategyOf(tbId) || fields.strategyId);
      const plan = findPlan(world, usId, tbId, strategy);
      if (!plan) throw new Refusal(`tbId: student ${usId} has no plan for book ${tbId}`);
      writePlan(world, {
        ...plan,
        tbuId: unitOf(world, tbId, tbuId),
        practiceIdx,
        studyNum: studyNum ?? plan.studyNum,
        reviewNum: reviewNum ?? plan.reviewNum,
        studing: studing ? 1 : 0,
      });
      return 1;
    },
  ),
});

/** A student's active plans as the student record lists them, textbooks first. */
export function studyPlans(world: World, usId: number) {
  return [...plansOf(world, usId, 'textbooks'), ...plansOf(world, usId, 'word books')].map((plan) => ({
    usId,
    tbId: withStrategy(plan.tbId, plan.strategyId),
    tbuId: withStrategy(plan.tbuId, plan.strategyId),
    tmId: findBook(world, plan.tbId).tmId,
    strategyId: plan.strategyId,
    practiceIdx: plan.practiceIdx,
    studyNum: plan.studyNum,
    reviewNum: plan.reviewNum,
    studing: true,
  }));
}

/** Adds a plan, or changes and revives the one that the student already has; its records come back with it. */
export function writePlan({ store }: World, plan: PlanRow): void {
  const { usId, tbId, strategyId, tbuId, practiceIdx, studyNum, reviewNum, studing, lastUse } = plan;
  store.sql.run`
    insert into plan values (
      ${usId}, ${tbId}, ${strategyId}, ${tbuId}, ${practiceIdx}, ${studyNum}, ${reviewNum}, ${studing}, ${lastUse})
    on conflict do update set
      tbuId = excluded.tbuId, practiceIdx = excluded.practiceIdx, studyNum = excluded.studyNum,
      reviewNum = excluded.reviewNum, studing = excluded.studing, lastUse = excluded.lastUse`;
}

function nextUse({ store }: World): number {
  const row = store.sql.get`select coalesce(max(lastUse), 0) + 1 as next from plan`;
  return row?.next as number;
}

/** A word book is always learnt by a strategy; the usual one is 11. */
function chooseStrategy(book: Textbook, wished: StrategyId | undefined): StrategyId {
  return book.isDict ? wished || 11 : 0;
}

function findPlan({ store }: World, usId: number, tbId: number, strategy: StrategyId): PlanRow | undefined {
  return store.sql.get`
    select * from plan where usId = ${usId} and tbId = ${plainBookId(tbId)} and strategyId = ${strategy}
  ` as PlanRow | undefined;
}

function plansOf(world: World, usId: number, kind: 'textbooks' | 'word books'): PlanRow[] {
  const rows = world.store.sql.all`select * from plan where usId = ${usId} and studing = 1 order by rowid`;
  return (rows as unknown as PlanRow[]).filter(
    ({ tbId }) => findBook(world, tbId).isDict === (kind === 'word books'),
  );
}

function findBook({ catalogue }: World, tbId: number): Textbook {
  const book = catalogue.book(tbId);
  if (!book) throw new Refusal(`tbId: no book ${tbId}`);
  return book;
}

/** The plain id of a unit that must belong to the book. */
function unitOf({ catalogue }: World, tbId: number, tbuId: number): number {
  const unit = catalogue.unit(tbuId);
  if (!unit || Math.floor(tbuId / 100) !== tbId) {
    throw new Refusal(`tbuId: book ${tbId} has no unit ${tbuId}`);
  }
  return unit.tbuId;
}

function commonPlan(world: World, plan: PlanRow, all: PlanRow[]) {
  const { usId, practiceIdx, strategyId: strategy } = plan;
  const book = findBook(world, plan.tbId);
  const { tmId, title, content, model, level, isDict, pic, nextTbId } = book;
  const tbId = withStrategy(book.tbId, strategy);
  const next = nextTbId === undefined ? undefined : findBook(world, nextTbId);
  return {
    tbId,
    tmId,
    title,
    content,
    model,
    level,
    isDict,
    pic,
    lastStudyBook: plan.lastUse === Math.max(...all.map(({ lastUse }) => lastUse)),
    lastStudyTbuId: withStrategy(plan.tbuId, strategy),
    lastStudyLessonId: practiceIdx,
    lastStudyTitle: lastStudied(world, usId, tbId),
    lastReviewTbuIdx: plan.tbuId % 100,
    lastReviewLessonId: practiceIdx,
    totalStudyTime: studyTimeOf(world, usId, tbId),
    nextBook: next ? nextBook(world, usId, next, strategy) : null,
    units: book.units.map(({ tbuId, idx, title: unitTitle, lessons, wordCount, introduce }) => ({
      tbuId: withStrategy(tbuId, strategy),
      idx,
      title: unitTitle,
      lessonSize: lessons.length,
      wordCount,
      introduce,
    })),
  };
}

const textbookPlan = commonPlan;

function wordPlan(world: World, plan: PlanRow, all: PlanRow[]) {
  const { usId, tbId, tbuId, strategyId: strategy, practiceIdx, studyNum, reviewNum } = plan;
  const book = findBook(world, tbId);
  const unit = world.catalogue.unit(tbuId) as Unit;
  const lessons = unitLessons(world, usId, unit, withStrategy(tbuId, strategy));
  const today = lessons.find((lesson) => lesson.practiceIdx === practiceIdx) ?? lessons[0];
  const series = world.catalogue.content.teachingMaterials.find(({ tmId }) => tmId === book.tmId);
  return {
    ...commonPlan(world, plan, all),
    ...wordPlanFigures(countWords(world, usId, book, strategy), studyNum),
    phrase: series?.phrase ?? '',
    studyNum,
    reviewNum,
    lesson: {
      practice: today?.practice.map(({ progress, totalStudyTime, averageScore: score, subs }) => {
        const totalWordNum = subs[0]?.contentSize ?? 0;
        const finishedWordNum = Math.floor((totalWordNum * progress) / 100);
        return { progress, finishedWordNum, totalWordNum, totalStudyTime, averageScore: score };
      }),
    },
  };
}

const PASSED = 60;

/** A unit's own words are those of its lessons' first task; the second repeats earlier ones. */
function countWords(world: World, usId: number, book: Textbook, strategy: StrategyId): WordCounts {
  let studied = 0;
  let mastered = 0;
  for (const unit of book.units) {
    const records = recordsOf(world, practiceUnitId(world, usId, withStrategy(unit.tbuId, strategy)));
    if (!records.length) continue;
    for (const lesson of unit.lessons) {
      const actions = actionsOf(lesson, lesson.practice.slice(0, 1));
      for (let element = 0; element < (actions[0]?.contentSize ?? 0); element++) {
        const own = actions.map(({ planEncode }) =>
          records.find((row) => row.planEncode === planEncode && row.elementIdx === element),
        );
        if (own.some(Boolean)) studied++;
        if (own.every((row) => row && (row.score < 0 || row.score >= PASSED))) mastered++;
      }
    }
  }
  return { all: book.wordCount, studied, mastered };
}

/** Seconds, over all records that a book ever had. */
export function studyTimeOf({ store }: World, usId: number, tbId: number): number {
  const row = store.sql.get`
    select coalesce(sum(studyTime), 0) as seconds from studyLog where usId = ${usId} and tbuId / 100 = ${tbId}`;
  return row?.seconds as number;
}

/** The title of the lesson that the student answered last in a book. */
function lastStudied({ store, catalogue }: World, usId: number, tbId: number): string {
  const row = store.sql.get`
    select tbuId, planEncode from record join practiceUnit using (upId)
    where record.usId = ${usId} and tbuId / 100 = ${tbId} order by at desc limit 1`;
  if (!row) return '';
  const lessons = catalogue.unit(row.tbuId as number)?.lessons ?? [];
  return (
    lessons.find(({ practiceIdx }) => practiceIdx === Number.parseInt(`${row.planEncode}`, 10))?.name ?? ''
  );
}

function nextBook(world: World, usId: number, book: Textbook, strategy: StrategyId) {
  const { title, pic, content, level, units } = book;
  const tbId = withStrategy(book.tbId, chooseStrategy(book, strategy));
  return {
    tbId,
    tbuId: withStrategy(units[0]?.tbuId ?? 0, strategyOf(tbId)),
    title,
    pic,
    tag: content,
    lv: level,
    info: `${units.length} 个单元`,
    totalStudyTime: studyTimeOf(world, usId, tbId),
  };
}
