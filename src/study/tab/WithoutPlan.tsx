import { useStore } from '@/base/Store';
import { Pending } from '@/ui/Pending';
import { GradientPage } from '@/ui/page';
import { StyleSheet } from '@/ui/theme';
import type { PlanTab } from './PlanTab';
import { Welcome } from './Welcome';

/** A tab's page while there is no plan to show: the pupil has none, or nobody knows yet. */
export function WithoutPlan({ tab }: { tab: PlanTab }) {
  const { answer, failed } = useStore(tab);
  if (answer) return <Welcome type={tab.kind} />;
  return (
    <GradientPage>
      <Pending failed={failed} onRetry={tab.getPlanData} style={styles.middle} />
    </GradientPage>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
