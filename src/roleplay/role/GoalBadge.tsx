import { Text, View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Colors, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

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
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(6),
    paddingHorizontal: s(14),
    paddingVertical: s(4),
    borderRadius: s(14),
    backgroundColor: 'rgba(255, 255, 255, 0.18)',
  },
  text: { ...Type.label, color: Ink.onColor },
});
