import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Toggle } from '@/ui/Toggle';
import { Colors, StyleSheet, s, Type } from '@/ui/theme';

const { tint, icon } = Colors.light;

/** Shows and hides the Chinese captions. */
export function ZhSubtitleSwitch({
  value,
  onValueChange,
}: {
  value: boolean;
  onValueChange(value: boolean): void;
}) {
  return (
    <View style={styles.row}>
      <Text aria-hidden style={[styles.label, value && styles.on]}>
        中文
      </Text>
      <Toggle label="中文" value={value} onValueChange={onValueChange} style={styles.switch} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
  label: { ...Type.label, flexShrink: 0, fontWeight: '500', color: icon },
  on: { fontWeight: '600', color: tint },
  switch: { transform: [{ scale: 0.85 }] },
});
