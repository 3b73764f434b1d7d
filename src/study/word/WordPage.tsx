import { usePlanTab, WithoutPlan } from '../tab';
import { WordTabMain } from './WordTabMain';

/** The tab "/word": the pupil's word books, and today's words of the current one. */
export function WordPage() {
  const { tab, focused, planItem, cups } = usePlanTab('word');
  if (!planItem) return <WithoutPlan tab={tab} />;
  return <WordTabMain tab={tab} planItem={planItem} cups={cups} focused={focused} />;
}
