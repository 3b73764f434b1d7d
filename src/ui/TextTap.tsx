import type { StyleProp, TextStyle } from 'react-native';
import { IconFont, type IconFontProps } from './IconFont';
import { Picture } from './Picture';
import { Tap, type TapProps } from './Tap';
import { Text } from './Text';
import { Ink, ms, StyleSheet, s, Type } from './theme';

interface TextTapProps extends Omit<TapProps, 'children'> {
  /** Stands before the text, as does `picture`. */
  icon?: IconFontProps['name'];
  /** A picture's path in the file storage. */
  picture?: string;
  color?: string;
  textStyle?: StyleProp<TextStyle>;
}

/** A few words that can be pressed, such as "添加" beside a title. A finger may miss them by a little. */
export function TextTap({ label, icon, picture, color = Ink.tint, ...props }: TextTapProps) {
  const { style, textStyle, ...tap } = props;
  return (
    <Tap label={label} hitSlop={s(10)} {...tap} style={[styles.row, style]}>
      {icon && <IconFont name={icon} size={ms(16)} color={color} />}
      {picture && <Picture path={picture} style={styles.picture} />}
      <Text numberOfLines={1} style={[styles.text, { color }, textStyle]}>
        {label}
      </Text>
    </Tap>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
  picture: { width: ms(20), height: ms(20) },
  text: { ...Type.label, flexShrink: 1 },
});
