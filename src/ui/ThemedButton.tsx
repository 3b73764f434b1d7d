import type { ReactNode } from 'react';
import {
  type GestureResponderEvent,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { isTablet } from '@/base/device';
import { GradientOutline } from './GradientOutline';
import { linearGradient } from './gradient';
import { IconFont, type IconFontProps } from './IconFont';
import { inBrowser } from './inBrowser';
import { Spinner } from './Spinner';
import { Text } from './Text';
import { hexAlpha, Ink, ms, StyleSheet, s, shadow, useThemeColor } from './theme';

export type ButtonSize = 'small' | 'medium' | 'large';
type ButtonType = 'primary' | 'secondary' | 'outline' | 'ghost';

export interface ThemedButtonProps extends Omit<PressableProps, 'children' | 'style' | 'disabled'> {
  children?: ReactNode;
  size?: ButtonSize;
  type?: ButtonType;
  disabled?: boolean;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  icon?: IconFontProps['name'];
  iconSize?: number;
  iconColor?: string;
  iconStyle?: StyleProp<ViewStyle>;
  lightColor?: string;
  darkColor?: string;
  /** A press while the button is disabled or loading. */
  onPressDisable?(event: GestureResponderEvent): void;
  /** Colours of the fill; an empty list keeps the type's own fill and takes its shadow or background away. */
  gradientBackground?: readonly string[];
  gradientBorder?: readonly string[];
}

/** The app's common button. Other properties go to the pressable box. */
export function ThemedButton({
  children,
  size = 'medium',
  type = 'primary',
  disabled = false,
  loading = false,
  style,
  textStyle,
  icon,
  iconSize,
  iconColor,
  iconStyle,
  lightColor,
  darkColor,
  onPress,
  onPressDisable,
  gradientBackground,
  gradientBorder,
  ...rest
}: ThemedButtonProps) {
  const own = { light: lightColor, dark: darkColor };
  const tint = useThemeColor(own, 'tint');
  const tintGrad = useThemeColor(own, 'tintGrad');
  const text = useThemeColor(own, 'text');
  const inactive = disabled || loading;
  const look = looks(type, text, inactive);
  const plain = !gradientBackground && !gradientBorder;
  const fill = gradientBackground?.length
    ? gradientBackground
    : type === 'primary'
      ? [tintGrad, tint]
      : undefined;
  const radius = Number(StyleSheet.flatten(style)?.borderRadius) || Number(sizes[size].borderRadius);
  const faded = { borderRadius: radius, opacity: inactive ? 0.5 : 1 };
  const textColor = StyleSheet.flatten(textStyle)?.color;
  const isDead = inactive && !onPressDisable;

  return (
    <Pressable
      ref={inBrowser({ 'aria-disabled': isDead })}
      role="button"
      aria-disabled={inactive}
      aria-busy={loading}
      {...rest}
      onPress={inactive ? onPressDisable : onPress}
      style={[styles.box, sizes[size], plain && look.box, style]}
    >
      {fill && <View style={[styles.layer, faded, { backgroundImage: linearGradient(fill) }]} />}
      {!!gradientBorder?.length && <GradientOutline colors={gradientBorder} style={[styles.layer, faded]} />}
      {loading && (
        <Spinner
          size="small"
          color={textColor ?? (type === 'primary' ? Ink.onColor : tint)}
          style={styles.loader}
        />
      )}
      {icon && (
        <IconFont
          name={icon}
          size={iconSize || ms(16)}
          color={iconColor ?? (type === 'primary' ? Ink.onColor : tint)}
          style={iconStyle}
        />
      )}
      {typeof children === 'string' ? (
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.85}
          style={[styles.label, labels[size], look.label, textStyle]}
        >
          {children}
        </Text>
      ) : (
        children
      )}
    </Pressable>
  );
}

function looks(type: ButtonType, text: string, inactive: boolean): { box?: ViewStyle; label: TextStyle } {
  const faint = (active: number, off: number) => hexAlpha(text, inactive ? off : active);
  switch (type) {
    case 'primary':
      return {
        box: shadow('rgba(89, 196, 138, 0.3)', 0, s(4), s(12)),
        label: { color: Ink.onColor, fontWeight: '600' },
      };
    case 'secondary':
      return {
        box: { backgroundColor: faint(0.06, 0.03) },
        label: { color: faint(0.5, 0.3), fontWeight: '400' },
      };
    case 'outline':
      return {
        box: { borderWidth: s(1), borderColor: faint(0.2, 0.05) },
        label: { color: faint(0.5, 0.15), fontWeight: '500' },
      };
    default:
      return { label: { color: faint(0.7, 0.5), fontWeight: '500' } };
  }
}

const box = (minWidth: number, height: number, paddingHorizontal: number): ViewStyle => ({
  minWidth: s(minWidth),
  height: s(height),
  paddingHorizontal: s(paddingHorizontal),
  borderRadius: s(height / 2),
});
const sizes = StyleSheet.create({ small: box(72, 36, 16), medium: box(96, 46, 16), large: box(128, 52, 20) });

const label = (fontSize: number, lineHeight: number): TextStyle => ({
  fontSize: ms(fontSize),
  lineHeight: ms(lineHeight),
});
const labels = StyleSheet.create({ small: label(14, 15), medium: label(16, 18), large: label(17, 19) });

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(4),
    maxWidth: isTablet ? '50%' : '80%',
  },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  loader: { marginRight: s(8) },
  label: {
    textAlign: 'center',
    fontWeight: '500',
    // Android's own fonts sit low in their line.
    paddingBottom: Platform.OS === 'android' ? ms(2) : 0,
  },
});
