import type { ReactNode } from 'react';
import { Pressable, Text } from 'react-native';
import { IconFont } from './IconFont';
import { Colors, hexAlpha, ms, StyleSheet, s } from './theme';

export interface InputSelectProps {
  label: string;
  value?: string;
  placeholder?: string;
  /** Stands before the arrow. */
  suffix?: ReactNode;
  onPress?(): void;
  disabled?: boolean;
  hairline?: boolean;
}

/** A row that names a setting, shows its value and opens its choices. */
export function InputSelect({
  label,
  value,
  placeholder,
  suffix,
  onPress,
  disabled = false,
  hairline = true,
}: InputSelectProps) {
  const shown = value || placeholder || '未设置';
  return (
    <Pressable
      role={disabled ? undefined : 'button'}
      aria-label={`${label} ${shown}`}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, hairline && styles.hairline, pressed && styles.pressed]}
    >
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      <Text numberOfLines={2} style={[styles.value, !value && styles.unset]}>
        {shown}
      </Text>
      {suffix}
      {!disabled && <IconFont name="right" size={ms(14)} color={hexAlpha(Colors.light.text, 0.4)} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    minHeight: s(48),
    paddingVertical: s(8),
  },
  hairline: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: hexAlpha(Colors.light.text, 0.15),
  },
  pressed: { opacity: 0.7 },
  label: { minWidth: s(80), fontSize: ms(15), lineHeight: ms(22), color: Colors.light.text },
  value: { flex: 1, fontSize: ms(15), lineHeight: ms(22), color: Colors.light.text },
  unset: { color: hexAlpha(Colors.light.text, 0.4) },
});
