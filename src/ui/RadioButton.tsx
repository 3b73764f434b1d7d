import { View } from 'react-native';
import { IconFont } from './IconFont';
import { type OptionProps, type RadioButtonProps, RadioGrid } from './RadioGrid';
import { Tap } from './Tap';
import { Text } from './Text';
import { Colors, Ground, hexAlpha, Ink, ms, StyleSheet, s, Type } from './theme';

export type { RadioButtonProps, RadioOption } from './RadioGrid';

/** A grid of options of which one is chosen. The caller keeps the choice. */
export function RadioButton<Value>(props: RadioButtonProps<Value>) {
  return <RadioGrid {...props} option={Option} />;
}

function Option({ label, suffix, disabled = false, chosen, width, onPress }: OptionProps) {
  return (
    <Tap
      label={suffix ? `${label} ${suffix}` : label}
      role="radio"
      aria-checked={chosen}
      disabled={disabled}
      onPress={onPress}
      style={[styles.option, chosen && styles.chosen, { width }]}
    >
      <View style={styles.texts}>
        <Text style={[styles.label, chosen && styles.chosenLabel]}>{label}</Text>
        {!!suffix && <Text style={[styles.suffix, chosen && { color: Ink.tint }]}>{suffix}</Text>}
      </View>
      {disabled ? (
        <IconFont name="mima" size={ms(16)} color={Ink.muted} style={styles.sign} />
      ) : (
        chosen && <IconFont name="duihao" size={ms(16)} color={Ink.tint} style={styles.sign} />
      )}
    </Tap>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: s(44),
    paddingVertical: s(10),
    paddingLeft: s(12),
    paddingRight: s(8),
    borderRadius: s(8),
    backgroundColor: Ground.quiet,
  },
  chosen: { backgroundColor: Ground.tint },
  /** Level with the label, also when a suffix stands under it. */
  sign: { marginTop: s(3) },
  texts: { flex: 1, justifyContent: 'center' },
  label: { ...Type.body, lineHeight: ms(15) * 1.3, color: hexAlpha(Colors.light.text, 0.8) },
  chosenLabel: { color: Ink.tint, fontWeight: '600' },
  suffix: { ...Type.note, marginTop: s(8), lineHeight: ms(14), color: Ink.muted },
});
