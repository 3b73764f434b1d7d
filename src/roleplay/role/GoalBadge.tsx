import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Colors, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { pane } from '../call/glass';

/** How many of the story's goals are reached. */
export function GoalBadge({ done, count }: { done: number; count: number }) {
  const isAll = count > 0 && done === count;
  return (
    <View style={[styles.badge, isAll && styles.all]}>
      <IconFont name="qiandao" size={ms(16)} color={isAll ? Ink.onColor : Colors.light.tint} />
      <Text style={styles.text}>{isAll ? '任务完成' : `${done} Goal`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    ...pane,
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    paddingHorizontal: s(12),
    paddingVertical: s(4),
  },
  all: { backgroundColor: Colors.light.gold },
  text: { ...Type.label, color: Ink.onColor },
});
