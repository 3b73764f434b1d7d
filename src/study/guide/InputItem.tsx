import { Pill } from '@/ui/Pill';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';

interface InputItemProps {
  label: string;
  value?: string;
  onPress(): void;
}

/** A line that says what was chosen, and changes it. */
export function InputItem({ label, value, onPress }: InputItemProps) {
  return (
    <Tap label={`调整 ${value}`} onPress={onPress} style={styles.row}>
      <Text numberOfLines={1} style={styles.text}>
        {label}: <Text style={styles.value}>{value}</Text>
      </Text>
      <Pill text="调整" />
    </Tap>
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
    borderTopColor: Ink.line,
  },
  text: { ...Type.body, flex: 1, color: Ink.soft },
  value: { color: Ink.tint },
});
