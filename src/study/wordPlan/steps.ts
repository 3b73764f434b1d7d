import { events } from '@/base/events';
import { type PageProps, readParams } from '@/base/routeParams';
import { router } from '@/base/router';
import { parsePlan, type WordPlan } from './plan';

export interface StepProps {
  /** Adding a plan walks through the pages; a change of one opens a page above the summary. */
  adding: boolean;
  plan: WordPlan;
}

/** What a page was opened with. */
export function readStep({ params }: PageProps['route']): StepProps & { key: string } {
  const { actionType = 'add' } = readParams(params, { actionType: 'text' });
  const plan = parsePlan((params as { plan?: unknown } | undefined)?.plan);
  return { adding: actionType === 'add', plan, key: `${actionType} ${JSON.stringify(plan)}` };
}

export function openStep(step: 2 | 3 | 4, actionType: 'add' | 'edit', plan: WordPlan) {
  router.navigate(`/wordPlan/${step}`, { actionType, plan: JSON.stringify(plan) });
}

/** Hands a changed plan to the summary under this page. */
export function goBackWithUpdate(plan: WordPlan) {
  events.trigger('updatePlan', plan);
  router.back();
}
