import type { ReactNode } from 'react';
import { Animated, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isAndroid, isTablet } from '@/base/device';
import { device } from '@/platform/device';
import { Text } from '../Text';
import { Ground, hexAlpha, Ink, ms, StyleSheet, s, Type } from '../theme';
import { BackButton } from './BackButton';
import { isDuoOuterScreen } from './duo';

export interface HeaderProps {
  title?: string;
  titleColor?: string;
  /** A second line under the title. */
  after?: string;
  afterColor?: string;
  bgColor?: string;
  bgTransparent?: boolean;
  hairline?: boolean;
  /** Starts see-through; with `scrollY` background and title fade in as the page scrolls. */
  transparent?: boolean;
  showBackButton?: boolean;
  /** The back button is filled until the page scrolls. */
  showBackSolid?: boolean;
  /** Without one a press goes back one page. */
  onBackPress?(): void;
  /** Without the top inset. */
  height?: number;
  style?: StyleProp<ViewStyle>;
  scrollY?: Animated.Value;
  /** Takes the back button's place. */
  left?: ReactNode;
  leftStyle?: StyleProp<ViewStyle>;
  /** Takes the title's place. */
  center?: ReactNode;
  centerStyle?: StyleProp<ViewStyle>;
  right?: ReactNode;
  rightStyle?: StyleProp<ViewStyle>;
}

/** The bar at the top of a page. */
export function Header({
  title = '',
  titleColor = '#1e1e1e',
  after,
  afterColor = Ink.muted,
  bgColor = Ground.page,
  bgTransparent = false,
  hairline = true,
  transparent = false,
  height = isTablet || isAndroid ? 56 : 44,
  scrollY,
  ...props
}: HeaderProps) {
  const { top } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const outer = isDuoOuterScreen(device.os, device.modelId, window.width, window.height);
  const shown = scrollY
    ? scrollY.interpolate({ inputRange: [0, height], outputRange: [0, 1], extrapolate: 'clamp' })
    : transparent
      ? 0
      : 1;
  return (
    <View style={[{ paddingTop: outer ? Math.max(top, 28) : top }, props.style]}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { opacity: shown, backgroundColor: bgTransparent ? 'transparent' : bgColor },
          hairline && {
            borderBottomWidth: StyleSheet.hairlineWidth,
            borderBottomColor: hexAlpha(titleColor, 0.2),
          },
        ]}
      />
      <View style={[styles.bar, { minHeight: height }]}>
        <View style={[styles.slot, props.leftStyle]}>
          {props.left ??
            (props.showBackButton !== false && (
              <BackButton
                color={titleColor}
                fill={bgColor}
                solid={props.showBackSolid ?? false}
                scrollY={scrollY}
                onPress={props.onBackPress}
              />
            ))}
        </View>
        <Animated.View
          style={[styles.middle, transparent && scrollY && { opacity: shown }, props.centerStyle]}
        >
          {props.center ?? (
            <>
              {!!title && (
                <Text role="heading" numberOfLines={1} style={[styles.title, { color: titleColor }]}>
                  {title}
                </Text>
              )}
              {!!after && (
                <Text numberOfLines={1} style={[styles.after, { color: afterColor }]}>
                  {after}
                </Text>
              )}
            </>
          )}
        </Animated.View>
        <View style={[styles.slot, styles.right, props.rightStyle ?? props.leftStyle]}>{props.right}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: s(16), paddingVertical: s(4) },
  slot: { width: ms(32), alignItems: 'flex-start', justifyContent: 'center' },
  right: { alignItems: 'flex-end' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: {
    paddingHorizontal: s(8),
    fontSize: ms(17),
    lineHeight: ms(24),
    fontWeight: '600',
    textAlign: 'center',
  },
  after: { ...Type.tiny, paddingHorizontal: s(8) },
});
