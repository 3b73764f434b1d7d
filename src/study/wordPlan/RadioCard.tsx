import { Pressable, Text, View } from 'react-native';
import { GradientView } from '@/ui/GradientView';
import { IconFont } from '@/ui/IconFont';
import { type OptionProps, type RadioButtonProps, RadioGrid } from '@/ui/RadioGrid';
import { Colors, hexAlpha, ms, Radius, StyleSheet, s, shadow } from '@/ui/theme';

/** Options that need some explaining, as tall cards. */
export function RadioCard<Value>(props: RadioButtonProps<Value>) {
  return <RadioGrid {...props} option={Card} />;
}

function Card({ label, suffix, disabled = false, chosen, width, onPress }: OptionProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={chosen}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.card, { width: width - 1, opacity: pressed ? 0.7 : 1 }]}
    >
      {chosen && (
        <GradientView
          colors={[hexAlpha(Colors.light.tint, 0.15), '#fff']}
          direction="bottom"
          style={styles.chosen}
        />
      )}
      <Text style={styles.label}>{label}</Text>
      {!!suffix && <Text style={styles.suffix}>{suffix}</Text>}
      {disabled && (
        <IconFont name="mima" size={ms(16)} color={hexAlpha(Colors.light.text, 0.5)} style={styles.lock} />
      )}
      {chosen && (
        <View style={styles.badge}>
          <IconFont name="duihao" size={ms(14)} color="#fff" />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: s(12),
    minHeight: s(240),
    paddingHorizontal: s(16),
    paddingVertical: s(24),
    borderRadius: s(Radius.big),
    // White on white: an iPhone's shadow alone would not show the card.
    borderWidth: 1,
    borderColor: hexAlpha(Colors.light.text, 0.08),
    backgroundColor: '#fff',
    ...shadow('rgba(30, 90, 70, 0.12)', 0, 2, 12),
  },
  chosen: {
    position: 'absolute',
    top: -1,
    right: -1,
    bottom: -1,
    left: -1,
    borderRadius: s(Radius.big),
    borderWidth: s(2),
    borderColor: Colors.light.tint,
  },
  label: { fontSize: ms(18), lineHeight: ms(26), fontWeight: '600', color: Colors.light.text },
  suffix: { fontSize: ms(14), lineHeight: ms(22), color: hexAlpha(Colors.light.text, 0.6) },
  lock: { position: 'absolute', top: s(12), right: s(12) },
  badge: {
    position: 'absolute',
    top: s(-8),
    right: s(-6),
    width: s(28),
    height: s(28),
    borderRadius: s(14),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.light.tint,
  },
});
