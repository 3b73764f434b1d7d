import { GradientPage } from '@/ui/page';
import { RetryNotice } from '@/ui/RetryNotice';
import { StyleSheet } from '@/ui/theme';
import { usePlanTab, Welcome } from '../tab';
import { WordTabMain } from './WordTabMain';

/** The tab "/word": the pupil's word books, and today's words of the current one. */
export function WordPage() {
  const { tab, focused, plans, cups } = usePlanTab('word');
  const { status, planItem } = plans;
  if (planItem) return <WordTabMain tab={tab} plan={planItem} cups={cups} focused={focused} />;
  if (status === 'ready') return <Welcome type="word" />;
  return (
    <GradientPage>
      {status === 'failed' && <RetryNotice onRetry={tab.getPlanData} style={styles.notice} />}
    </GradientPage>
  );
}

const styles = StyleSheet.create({ notice: { flex: 1, justifyContent: 'center' } });
