import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { PlanItem } from '../plans/records';
import { BookNext, type PlanTab } from '../tab';
import type { FeedRow } from './feed/units';
import { LessonItem, type LessonItemProps } from './lessons/LessonItem';
import { hasLevel, type LevelActions } from './levels/levels';
import { UnitLevel } from './levels/UnitLevel';

interface LessonRowProps extends LessonItemProps {
  row: FeedRow;
  tab: PlanTab;
  planItem: PlanItem;
  levels: LevelActions;
}

/** A lesson and what follows it: the reading level, and after the last one the next book. */
export function LessonRow({ row, tab, planItem, levels, onPractice }: LessonRowProps) {
  const bookEnds = row.isUnitEnd && row.unitIndex === (planItem.units?.length ?? 0) - 1;
  return (
    <View style={styles.row}>
      <LessonItem row={row} onPractice={onPractice} />
      {hasLevel(planItem) && <UnitLevel {...levels} planItem={planItem} />}
      {bookEnds && (
        <View style={styles.end}>
          {planItem.nextBook && <BookNext tab={tab} book={planItem.nextBook} />}
          <Text style={styles.endText}>*_* 没有更多了</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingBottom: s(16) },
  end: { gap: s(16), marginTop: s(24) },
  endText: { ...Type.note, textAlign: 'center', color: Ink.muted },
});
