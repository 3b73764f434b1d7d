import { Text, View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Colors, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { pane } from '../call/glass';

/** How many of the story's goals are reached. */
export function GoalBadge({ done, count }: { done: number; count: number }) {
  return (
    <View style={styles.badge}>
      <IconFont name="qiandao" size={ms(16)} color={Colors.light.tint} />
      <Text style={styles.text}>{count > 0 && done === count ? '任务完成' : `${done} Goal`}</Text>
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
  text: { ...Type.label, color: Ink.onColor },
});
