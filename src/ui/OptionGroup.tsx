import { type StyleProp, View, type ViewStyle } from 'react-native';
import { RadioButton, type RadioButtonProps } from './RadioButton';
import { setingStyles } from './setingStyles';
import { Text } from './Text';
import { s } from './theme';

interface OptionGroupProps<Value> extends Pick<RadioButtonProps<Value>, 'data' | 'value'> {
  title: string;
  /** Options a row. */
  rowNum?: number;
  onChange(value: Value): unknown;
  style?: StyleProp<ViewStyle>;
}

/** A titled group of options of which one is chosen. Without options it isn't there. */
export function OptionGroup<Value>({ title, rowNum = 1, style, onChange, ...rest }: OptionGroupProps<Value>) {
  if (!rest.data.length) return null;
  return (
    <View style={[setingStyles.groupWrap, style]}>
      <Text role="heading" style={setingStyles.groupTitle}>
        {title}
      </Text>
      <RadioButton
        {...rest}
        label={title}
        onChange={(value) => void onChange(value)}
        style={setingStyles.groupList}
        columnStyle={{ rowNum, rowGap: s(12), columnGap: s(12) }}
      />
    </View>
  );
}
