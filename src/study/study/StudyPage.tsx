import { usePlanTab, WithoutPlan } from '../tab';
import { StudyTabMain } from './StudyTabMain';

/** The tab "/study": the pupil's textbooks, lesson by lesson. */
export function StudyPage() {
  const { tab, focused, planItem, cups } = usePlanTab('study');
  if (!planItem) return <WithoutPlan tab={tab} />;
  return <StudyTabMain tab={tab} planItem={planItem} cups={cups} focused={focused} />;
}
