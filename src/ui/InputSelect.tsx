import type { ReactNode } from 'react';
import { View } from 'react-native';
import { IconFont } from './IconFont';
import { setingStyles } from './setingStyles';
import { Tap } from './Tap';
import { Text } from './Text';
import { Ink, ms, StyleSheet, s, Type } from './theme';

interface InputSelectProps {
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
  const name = `${label} ${shown}`.trim();
  const look = [setingStyles.row, !hairline && styles.bare];
  const content = (
    <>
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      <Text numberOfLines={2} style={[styles.value, !value && styles.unset]}>
        {shown}
      </Text>
      {suffix}
      {!disabled && <IconFont name="right" size={ms(14)} color={Ink.faint} />}
    </>
  );
  return disabled ? (
    <View accessible aria-label={name} style={look}>
      {content}
    </View>
  ) : (
    <Tap label={name} onPress={onPress} style={look}>
      {content}
    </Tap>
  );
}

const styles = StyleSheet.create({
  bare: { borderBottomWidth: 0 },
  label: { ...Type.body, minWidth: s(80), color: Ink.strong },
  value: { ...Type.body, flex: 1, color: Ink.strong },
  unset: { color: Ink.muted },
});
