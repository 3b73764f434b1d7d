import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import type { PlanItem } from '../plans/records';
import type { PlanTab } from '../tab';
import { HalfButton } from './HalfButton';
import { TodayHead } from './TodayHead';
import { HALVES, type TodayState, type TodayWords } from './TodayWords';

interface TodayProps extends TodayState {
  tab: PlanTab;
  planItem: PlanItem;
  today: TodayWords;
}

/** Today's new words and today's review. */
export function Today({ tab, planItem, today, lesson, opening }: TodayProps) {
  const halves = planItem.lesson?.practice ?? [];
  // A plan without a place in its book has no words to open.
  const started = !!planItem.lastReviewTbuIdx;
  return (
    <View style={styles.today}>
      {lesson && <TodayHead tab={tab} planItem={planItem} lesson={lesson} />}
      <View style={styles.halves}>
        {halves.map(
          ({ finishedWordNum = 0, totalWordNum, progress }, half) =>
            // After the book's last word a day has no new ones.
            totalWordNum !== 0 && (
              <View key={half} style={styles.half}>
                {started && <Text style={styles.label}>{HALVES[half]?.label}</Text>}
                <Text style={styles.total}>
                  <Text style={styles.finished}>{finishedWordNum}</Text> / {totalWordNum ?? 0}
                </Text>
                {started && (
                  <HalfButton
                    half={half}
                    lesson={lesson}
                    progress={lesson?.practice[half]?.progress ?? progress}
                    opening={opening === half}
                    today={today}
                  />
                )}
              </View>
            ),
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  today: {
    gap: s(12),
    marginTop: s(16),
    paddingTop: s(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Ink.line,
  },
  halves: { flexDirection: 'row', gap: s(16) },
  half: { flex: 1, alignItems: 'center', gap: s(4) },
  label: { ...Type.label, color: Ink.soft },
  total: { ...Type.body, marginBottom: s(8), lineHeight: ms(40), color: Ink.muted },
  finished: { fontSize: ms(32), fontWeight: '700', color: Ink.strong },
});
