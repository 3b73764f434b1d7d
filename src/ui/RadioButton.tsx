import { useState } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { IconFont } from './IconFont';
import { Colors, hexAlpha, ms, StyleSheet, s } from './theme';

export interface RadioOption<Value> {
  label: string;
  value: Value;
  /** A line under the label. */
  suffix?: string;
  /** Shows a lock and takes no presses. */
  disabled?: boolean;
}

export interface RadioButtonProps<Value> {
  /** Names the choice to a screen reader. */
  label?: string;
  data: readonly RadioOption<Value>[];
  value?: Value;
  onChange?(value: Value): void;
  style?: StyleProp<ViewStyle>;
  columnStyle?: { rowNum?: number; rowGap?: number; columnGap?: number };
}

/** A grid of options of which one is chosen. The caller keeps the choice. */
export function RadioButton<Value>({
  label,
  data,
  value,
  onChange,
  style,
  columnStyle,
}: RadioButtonProps<Value>) {
  const [width, setWidth] = useState(0);
  const { rowNum = 1, rowGap = s(16), columnGap = s(16) } = columnStyle ?? {};
  const optionWidth = Math.floor((width - columnGap * (rowNum - 1)) / rowNum);
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[styles.grid, { rowGap, columnGap }, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {width > 0 &&
        data.map((option, i) => (
          <Option
            key={i}
            {...option}
            chosen={option.value === value}
            width={optionWidth}
            onPress={() => onChange?.(option.value)}
          />
        ))}
    </View>
  );
}

interface OptionProps extends Omit<RadioOption<unknown>, 'value'> {
  chosen: boolean;
  width: number;
  onPress(): void;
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
        <IconFont name="mima" size={ms(16)} color={hexAlpha(Colors.light.text, 0.5)} />
      ) : (
        chosen && <IconFont name="duihao" size={ms(16)} color={Colors.light.tint} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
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
