import { View } from 'react-native';
import { GradientView } from '@/ui/GradientView';
import { IconFont } from '@/ui/IconFont';
import { type OptionProps, type RadioButtonProps, RadioGrid } from '@/ui/RadioGrid';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, card, Ground, hexAlpha, Ink, ms, Radius, StyleSheet, s, Type } from '@/ui/theme';

/** Options that need some explaining, as tall cards. */
export function RadioCard<Value>(props: RadioButtonProps<Value>) {
  return <RadioGrid {...props} option={Card} />;
}

function Card({ label, suffix, disabled = false, chosen, width, onPress }: OptionProps) {
  return (
    <Tap
      role="radio"
      label={suffix ? `${label} ${suffix}` : label}
      aria-checked={chosen}
      disabled={disabled}
      onPress={onPress}
      style={[styles.card, { width: width - 1 }]}
    >
      {chosen && (
        <GradientView
          colors={[hexAlpha(Colors.light.tint, 0.15), Ground.page]}
          direction="bottom"
          style={styles.chosen}
        />
      )}
      <Text style={styles.label}>{label}</Text>
      {!!suffix && <Text style={styles.suffix}>{suffix}</Text>}
      {disabled && <IconFont name="mima" size={ms(16)} color={Ink.muted} style={styles.lock} />}
      {chosen && (
        <View style={styles.badge}>
          <IconFont name="duihao" size={ms(14)} color={Ink.onColor} />
        </View>
      )}
    </Tap>
  );
}

const styles = StyleSheet.create({
  card: {
    ...card,
    gap: s(12),
    minHeight: s(240),
    paddingHorizontal: s(16),
    paddingVertical: s(24),
    // The page is as white as the card.
    borderWidth: 1,
    borderColor: Ink.line,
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
  label: { ...Type.title, fontWeight: '600', color: Ink.strong },
  suffix: { ...Type.label, color: Ink.soft },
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
