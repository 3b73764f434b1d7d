import { Pressable, Text, View } from 'react-native';
import { IconFont } from './IconFont';
import { type OptionProps, type RadioButtonProps, RadioGrid } from './RadioGrid';
import { Colors, hexAlpha, ms, StyleSheet, s } from './theme';

export type { RadioButtonProps, RadioOption } from './RadioGrid';

/** A grid of options of which one is chosen. The caller keeps the choice. */
export function RadioButton<Value>(props: RadioButtonProps<Value>) {
  return <RadioGrid {...props} option={Option} />;
}

function Option({ label, suffix, disabled = false, chosen, width, onPress }: OptionProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={chosen}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.option, chosen && styles.chosen, { width, opacity: pressed ? 0.7 : 1 }]}
    >
      <View style={styles.texts}>
        <Text style={[styles.label, chosen && styles.chosenLabel]}>{label}</Text>
        {!!suffix && <Text style={[styles.suffix, chosen && { color: Colors.light.tint }]}>{suffix}</Text>}
      </View>
      {disabled ? (
        <IconFont name="mima" size={ms(16)} color={hexAlpha(Colors.light.text, 0.5)} style={styles.sign} />
      ) : (
        chosen && <IconFont name="duihao" size={ms(16)} color={Colors.light.tint} style={styles.sign} />
      )}
    </Pressable>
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
    backgroundColor: '#f5f5f7',
  },
  chosen: { backgroundColor: '#E3F9F5' },
  /** Level with the label, also when a suffix stands under it. */
  sign: { marginTop: s(3) },
  texts: { flex: 1, justifyContent: 'center' },
  label: { fontSize: ms(15), lineHeight: ms(15) * 1.3, color: hexAlpha(Colors.light.text, 0.8) },
  chosenLabel: { color: Colors.light.tint, fontWeight: '600' },
  suffix: {
    marginTop: s(8),
    fontSize: ms(13),
    lineHeight: ms(14),
    color: hexAlpha(Colors.light.text, 0.5),
  },
});
