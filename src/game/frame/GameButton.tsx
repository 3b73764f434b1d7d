import { Platform, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { IconFont, type IconFontProps } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { type ButtonSize, ThemedButton } from '@/ui/ThemedButton';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';

const { dark, light } = Colors;

const families = {
  gold: { colors: [dark.goldGrad, dark.gold], text: dark.goldText, plainText: dark.goldGrad },
  purple: { colors: [dark.purpleGrad, dark.purple], text: dark.purpleText, plainText: dark.purpleGrad },
  default: { colors: [light.background], text: light.text, plainText: '#EEEEFF' },
} as const;

interface GameButtonProps {
  text: string;
  /** A second line. */
  after?: string;
  type?: keyof typeof families;
  /** An outline in place of a fill. */
  plain?: boolean;
  disabled?: boolean;
  iconName?: IconFontProps['name'];
  size?: ButtonSize;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  afterStyle?: StyleProp<TextStyle>;
  onPress?(): void;
}

/** The button of the game's dark pages. */
export function GameButton({
  text,
  after,
  type = 'gold',
  plain = false,
  disabled = false,
  iconName,
  size = 'small',
  ...props
}: GameButtonProps) {
  const { colors, text: filledText, plainText } = families[type];
  const ink = plain ? plainText : filledText;
  const color = disabled ? hexAlpha(ink, 0.25) : ink;
  const look = plain ? { type: 'outline' as const, gradientBorder: colors } : { gradientBackground: colors };
  return (
    <ThemedButton
      {...look}
      size={size}
      disabled={disabled}
      onPress={props.onPress}
      style={[size === 'small' && styles.small, props.style]}
    >
      {iconName && <IconFont name={iconName} size={ms(18)} color={color} />}
      <View style={styles.lines}>
        <Text numberOfLines={1} style={[styles.text, { color }, props.textStyle]}>
          {text}
        </Text>
        {!!after && (
          <Text numberOfLines={1} style={[styles.after, { color }, props.afterStyle]}>
            {after}
          </Text>
        )}
      </View>
    </ThemedButton>
  );
}

const styles = StyleSheet.create({
  small: { height: 'auto', minHeight: s(32), borderRadius: s(999) },
  lines: { alignItems: 'center', gap: s(3) },
  text: { fontSize: ms(15), lineHeight: ms(Platform.OS === 'android' ? 16 : 17), fontWeight: '600' },
  after: { fontSize: ms(11), lineHeight: ms(13), fontWeight: '500' },
});
