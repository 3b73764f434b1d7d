import { getStrategyIdFormTBId } from '@/base/textbookIds';
import type { PlanItem } from '../plans/records';
import type { WordPlan } from './plan';

/** A listed plan as the wizard changes it. */
export function planToEdit(plan: PlanItem): WordPlan {
  const { phrase, tmId, tbId, title, wordCount = 0, studiedWordNum = 0 } = plan;
  const { studyNum, reviewNum, progress, toLearn, toCheck, remainingDays } = plan;
  return {
    phrase,
    tmId,
    tbId,
    tbTitle: `${title} （${wordCount}词）`,
    tbuId: plan.lastStudyTbuId,
    strategyId: getStrategyIdFormTBId(tbId),
    practiceIdx: plan.lastStudyLessonId,
    studyNum,
    reviewNum,
    // Only the words that are still to be learnt.
    wordCount: wordCount - studiedWordNum,
    progress,
    goalTotal: wordCount,
    toLearn,
    toCheck,
    remainingDays,
  };
}
