import { formatTBId, getStrategyIdFormTBId } from '@/base/textbookIds';
import type { BookCatalogue, StudyStrategy } from '../books/BookCatalogue';
import type { PlanItem } from '../plans/records';
import { coverData, type WordPlan } from './plan';

interface Offered {
  /** With the names and numbers that it came without. */
  plan: WordPlan;
  strategies: StudyStrategy[];
}

/** The strategies for a plan's book. A suggested book comes with its ids only. */
export async function offerStrategies(plan: WordPlan, catalogue: BookCatalogue): Promise<Offered | null> {
  const known = !!plan.tbTitle && !!plan.wordCount;
  const [series, books] = await Promise.all([
    plan.phrase ? undefined : catalogue.series(),
    known || !plan.tmId ? undefined : catalogue.books(plan.tmId),
  ]);
  if (books === null) return null;
  const phrase = plan.phrase ?? series?.find(({ tmId }) => tmId === plan.tmId)?.phrase;
  const named = coverData({ ...plan, phrase }, books ?? []);
  const tbId = formatTBId(plan.tbId);
  if (!tbId || !named.tbTitle) return { plan: named, strategies: [] };
  const answer = await catalogue.units(tbId);
  return answer && { plan: named, strategies: answer.strategies ?? [] };
}

export const DEFAULT_STRATEGY = 11;

/** What to ask before a studied plan changes its strategy: each strategy keeps records of its own. */
export function questionBefore(chosen: WordPlan, opened: WordPlan, plans: PlanItem[]) {
  if (!chosen.progress) return undefined;
  const studied = plans.some(
    ({ tbId }) =>
      getStrategyIdFormTBId(tbId) === chosen.strategyId && formatTBId(tbId) === formatTBId(chosen.tbId),
  );
  if (studied) {
    return { title: '切换学习计划', message: '发现学习策略对应学习记录，是否切换当前学习计划?' };
  }
  if (chosen.strategyId === opened.strategyId) return undefined;
  return { title: '新建学习计划', message: '变更学习策略，将创建一个全新的学习计划，是否新建?' };
}
