import { actionsOf, withStrategy } from '../catalogue.ts';
import type { Place } from '../content/types.ts';
import { wordLedger } from '../rules/ledger.ts';
import type { WordCounts } from '../rules/wordPlan.ts';
import type { World } from '../world.ts';
import { findBook, type PlanRow } from './planStore.ts';
import { studyLog } from './wordbank.ts';

interface Answer {
  at: number;
  action: string;
  /** Below 0 for a word that is known already. */
  score: number;
}

/** A word of a plan's book. */
export interface PlanWord {
  word: string;
  /** Where it stands in the book. */
  source: Place;
  /** Those given in the plan, the earliest first. */
  answers: Answer[];
  /** The pupil has learnt it, or knew it. */
  isMet: boolean;
  isLearnt: boolean;
}

/** Right enough, of 100. */
export const PASSED = 60;

/** All words of the plan's book, in its order. */
export function planWords(
  world: World,
  { usId, tbId, strategyId }: Pick<PlanRow, 'usId' | 'tbId' | 'strategyId'>,
): PlanWord[] {
  const answers = world.store.sql.all`
    select at, element, action, score from studyLog
    where usId = ${usId} and tbuId / 100 = ${withStrategy(tbId, strategyId)} and score is not null order by at
  ` as unknown as (Answer & { element: string })[];
  const byWord = Map.groupBy(answers, ({ element }) => element);
  return findBook(world, tbId).units.flatMap(({ tbuId, lessons }) => {
    const [{ contentid: tbcId = 0 } = {}] = lessons.flatMap((lesson) => actionsOf(lesson));
    return world.catalogue.elementTexts(tbcId).map((word, elementIdx) => {
      const own = byWord.get(word) ?? [];
      const studied = own.filter(({ action }) => action === 'study');
      const isLearnt = studied.some(({ score }) => score >= 0);
      const source = { tbuId, tbcId, elementIdx };
      return { word, source, answers: own, isMet: studied.length > 0, isLearnt };
    });
  });
}

export function countWords(world: World, plan: Parameters<typeof planWords>[1]): WordCounts {
  const words = planWords(world, plan);
  const met = words.filter(({ isMet }) => isMet);
  const mastered = met.filter(({ answers }) => {
    const last = new Map(answers.map(({ action, score }) => [action, score]));
    return [...last.values()].every((score) => score < 0 || score >= PASSED);
  });
  const learnt = words.filter(({ isLearnt }) => isLearnt).map(({ word }) => word);
  const { pending } = wordLedger(learnt, studyLog(world, plan.usId));
  return { all: words.length, studied: met.length, mastered: mastered.length, unspelled: pending.length };
}
