import type { PlanItem } from './records';

export const currentPlan = (plans: PlanItem[]): PlanItem | undefined =>
  plans.find(({ lastStudyBook }) => lastStudyBook === true) ?? plans[0];

/** Units are numbered from 1 within their book. */
export const unitId = (tbId: number, unitNumber: number): number => tbId * 100 + unitNumber;

/** Where a plan goes on when the pupil turns to it. */
export function rememberedPosition({ tbId, lastReviewTbuIdx = 0, lastReviewLessonId = 0 }: PlanItem) {
  return lastReviewTbuIdx >= 1
    ? { tbId, tbuId: unitId(tbId, lastReviewTbuIdx), practiceIdx: lastReviewLessonId }
    : { tbId, tbuId: unitId(tbId, 1), practiceIdx: 0 };
}
