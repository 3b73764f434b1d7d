import { decodedRecord, readParams } from '@/base/routeParams';
import type { EditedPlan } from './planWrites';

/** What the page was opened with. */
export interface EditorTask {
  adding: boolean;
  /** The place of the plan in the student's list. */
  index?: number;
  /** A plan to start from, which goes before the student's own. */
  start?: EditedPlan;
}

/** What the page's parameters ask for. */
export function readTask(params: unknown): EditorTask {
  const { actionType, studyPlanIndex, studyPlanRoute } = readParams(params, {
    actionType: 'text',
    studyPlanIndex: 'number',
    studyPlanRoute: 'text',
  });
  return {
    adding: actionType === 'add',
    index: studyPlanIndex,
    start: studyPlanRoute ? decodedRecord(studyPlanRoute) : undefined,
  };
}
