import type { ComponentType } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { StyleSheet, s } from './theme';
import { useOwnWidth } from './useOwnWidth';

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

/** What the drawing of one option gets. */
export interface OptionProps extends Omit<RadioOption<unknown>, 'value'> {
  chosen: boolean;
  width: number;
  onPress(): void;
}

interface RadioGridProps<Value> extends RadioButtonProps<Value> {
  option: ComponentType<OptionProps>;
}

/** Options in columns of one width, of which one is chosen. The caller keeps the choice. */
export function RadioGrid<Value>({ option: Option, columnStyle, onChange, ...props }: RadioGridProps<Value>) {
  const { width, measured } = useOwnWidth();
  const { rowNum = 1, rowGap = s(16), columnGap = s(16) } = columnStyle ?? {};
  const optionWidth = Math.floor((width - columnGap * (rowNum - 1)) / rowNum);
  return (
    <View
      {...measured}
      role="radiogroup"
      aria-label={props.label}
      style={[styles.grid, { rowGap, columnGap }, props.style]}
    >
      {width > 0 &&
        props.data.map((option, i) => (
          <Option
            key={i}
            {...option}
            chosen={option.value === props.value}
            width={optionWidth}
            onPress={() => onChange?.(option.value)}
          />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
