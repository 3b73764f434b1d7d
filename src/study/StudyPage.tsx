import { GradientPage } from '@/ui/page';
import { RetryNotice } from '@/ui/RetryNotice';
import { StudyTabMain } from './StudyTabMain';
import { usePlanTab, Welcome } from './tab';

/** The tab "/study": the pupil's textbooks, lesson by lesson. */
export function StudyPage() {
  const { tab, focused, plans, cups } = usePlanTab('study');
  const { status, planItem } = plans;
  if (planItem) return <StudyTabMain tab={tab} plan={planItem} cups={cups} focused={focused} />;
  if (status === 'ready') return <Welcome type="study" />;
  return (
    <GradientPage>
      {status === 'failed' && (
        <RetryNotice onRetry={tab.getPlanData} style={{ flex: 1, justifyContent: 'center' }} />
      )}
    </GradientPage>
  );
}
