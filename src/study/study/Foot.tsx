import { Text, View } from 'react-native';
import { footGoalText, isDailyGoalReached, normalizeGoal } from '@/account/dailyGoal';
import { IconFont } from '@/ui/IconFont';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';
import type { TodayState } from '../tab/TodayStudy';

/** Whether the pupil has studied enough today. */
export function Foot({ studyTime, dailyGoalMinutes }: TodayState) {
  const goal = normalizeGoal(dailyGoalMinutes);
  const reached = isDailyGoalReached(studyTime, goal);
  return (
    <View style={styles.line}>
      <IconFont
        name={reached ? 'check-circle-fill' : 'check-circle-uncheck'}
        size={ms(16)}
        color={reached ? Colors.light.tint : hexAlpha(Colors.light.text, 0.3)}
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
    backgroundColor: '#fff',
  },
  text: { flexShrink: 1, fontSize: ms(13), lineHeight: ms(18), color: hexAlpha(Colors.light.text, 0.6) },
  reached: { color: Colors.light.tint },
});
