import { Pressable, Text, View } from 'react-native';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';

interface InputItemProps {
  label: string;
  value?: string;
  onPress(): void;
}

/** A line that says what was chosen, and changes it. */
export function InputItem({ label, value, onPress }: InputItemProps) {
  return (
    <Pressable
      role="button"
      aria-label={`调整 ${value}`}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Text numberOfLines={1} style={styles.text}>
        {label}: <Text style={styles.value}>{value}</Text>
      </Text>
      <View style={styles.pill}>
        <Text style={styles.pillText}>调整</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    minHeight: s(48),
    paddingHorizontal: s(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: hexAlpha(Colors.light.text, 0.12),
  },
  pressed: { opacity: 0.7 },
  text: { flex: 1, fontSize: ms(15), lineHeight: ms(22), color: hexAlpha(Colors.light.text, 0.6) },
  value: { color: Colors.light.tint },
  pill: {
    paddingHorizontal: s(12),
    paddingVertical: s(4),
    borderRadius: s(14),
    backgroundColor: hexAlpha(Colors.light.tint, 0.12),
  },
  pillText: { fontSize: ms(13), lineHeight: ms(18), color: Colors.light.tint },
});
