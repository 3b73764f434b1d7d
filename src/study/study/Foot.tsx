import { View } from 'react-native';
import { footGoalText, isDailyGoalReached, normalizeGoal } from '@/account/dailyGoal';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Colors, Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import type { TodayState } from '../tab/TodayStudy';

/** Says whether the pupil has studied enough today. */
export function Foot({ studyTime, dailyGoalMinutes }: TodayState) {
  const goal = normalizeGoal(dailyGoalMinutes);
  const reached = isDailyGoalReached(studyTime, goal);
  return (
    <View style={styles.line}>
      <IconFont
        name={reached ? 'check-circle-fill' : 'check-circle-uncheck'}
        size={ms(16)}
        color={reached ? Colors.light.tint : Ink.faint}
      />
      <Text numberOfLines={1} style={[styles.text, reached && styles.reached]}>
        {footGoalText(goal, reached)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(6),
    paddingHorizontal: s(16),
    paddingVertical: s(7),
    backgroundColor: Ground.page,
  },
  text: { ...Type.note, flexShrink: 1, color: Ink.soft },
  reached: { color: Ink.tint },
});
