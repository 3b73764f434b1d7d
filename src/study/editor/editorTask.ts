import { readParams } from '@/base/routeParams';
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
  return { adding: actionType === 'add', index: studyPlanIndex, start: readPlan(studyPlanRoute) };
}

/** A plan as JSON text, which links encode. A text that can't be read gives an empty plan. */
function readPlan(text?: string): EditedPlan | undefined {
  if (!text) return undefined;
  try {
    const plan = JSON.parse(text.startsWith('{') ? text : decodeURIComponent(text));
    return typeof plan === 'object' && plan ? plan : {};
  } catch {
    return {};
  }
}
