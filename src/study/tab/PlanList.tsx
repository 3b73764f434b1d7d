import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { router } from '@/base/router';
import { useStore } from '@/base/Store';
import { Text } from '@/ui/Text';
import { TextTap } from '@/ui/TextTap';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';
import { currentPlan } from '../plans/position';
import type { PlanItem } from '../plans/records';
import { PlanRow } from './PlanRow';
import type { PlanTab } from './PlanTab';

const KINDS = {
  study: { title: '课文学习', addRoute: '/studyPlan' },
  word: { title: '单词书', addRoute: '/wordPlan/1' },
} as const;

/** All plans of a tab: to turn to one, add one or archive one. */
export function PlanList({ tab, onClose }: { tab: PlanTab; onClose(): void }) {
  const { top, bottom } = useSafeAreaInsets();
  const { answer: plans = [] } = useStore(tab);
  const current = useStore(tab.chosen) ?? currentPlan(plans)?.tbId;
  const [archived, setArchived] = useState<PlanItem>();
  const { title, addRoute } = KINDS[tab.kind];
  function add() {
    onClose();
    router.navigate(addRoute, { actionType: 'add' });
  }
  function confirmArchive() {
    if (archived) void tab.archivePlan(archived);
    setArchived(undefined);
  }
  return (
    <View style={[styles.list, { paddingTop: top }]}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {title}: <Text style={styles.count}>{plans.length}个</Text>
        </Text>
        <TextTap label="添加" icon="add" onPress={add} />
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.rows, { paddingBottom: Math.max(bottom, s(20)) }]}
      >
        {plans.map((plan) => (
          <PlanRow
            key={plan.tbId}
            plan={plan}
            kind={tab.kind}
            current={plan.tbId === current}
            onPress={() => void tab.choosePlan(plan)}
            onArchive={() => setArchived(plan)}
          />
        ))}
      </ScrollView>
      <UnionModal
        type="center"
        visible={!!archived}
        title="归档隐藏当前学习计划"
        content="你可以通过重新添加找回历史数据"
        showClose
        onClose={() => setArchived(undefined)}
        onOverlayClose={false}
        confirmText="归档隐藏"
        confirmButtonGradient={['#19D8B4', '#58C979']}
        onConfirm={confirmArchive}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: s(56),
    paddingHorizontal: s(16),
  },
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  count: { color: Ink.tint },
  rows: { gap: s(12), paddingHorizontal: s(12), paddingTop: s(4) },
});
