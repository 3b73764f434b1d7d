import { rewrite } from '@/net/rewrite';
import type { PlanRequests } from '@/study/plans/PlanRequests';
import { rememberedPosition } from '@/study/plans/position';

export interface CourseBook {
  tbId: number;
  /** The unit that a new plan begins with. */
  tbuId: number;
  /** Words a day to go over. */
  reviewNum?: number;
}

type Requests = Pick<PlanRequests, 'textbookPlans' | 'addStudentStudy' | 'setLastStudy'>;

/** Makes a book the pupil's current plan, and adds it before if it is new. Resolves whether that was stored. */
export async function startPlan(requests: Requests, { tbId, tbuId, reviewNum = 10 }: CourseBook) {
  const isStored = await rewrite(requests.textbookPlans, async (plans, isOwn) => {
    // Adding a plan that is there would send the pupil back to its first unit.
    const plan = plans.find((one) => one.tbId === tbId);
    const position = plan ? rememberedPosition(plan) : { tbId, tbuId, practiceIdx: 0 };
    const added = { ...position, studyNum: 10, reviewNum, studing: true };
    if (!plan && !(await requests.addStudentStudy(added))) return false;
    return isOwn() && requests.setLastStudy({ ...position, isWord: false });
  });
  return !!isStored;
}
