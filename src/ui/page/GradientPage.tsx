import type { ReactNode } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { Ground, StyleSheet } from '../theme';
import { covered } from './covered';
import { groundOf } from './ground';

export interface GradientPageProps {
  /** May hold animated values. */
  pageStyle?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  /** The first fades into the second; one alone fades out. */
  gradientColors?: readonly string[];
  /** Whether something lies over the page. */
  isCovered?: boolean;
  children?: ReactNode;
}

/** The ground of a page: a soft colour at the top that fades out within a square. */
export function GradientPage({ pageStyle, gradientColors, isCovered = false, children }: GradientPageProps) {
  return (
    <Animated.View {...covered(isCovered)} style={[styles.page, pageStyle]}>
      <View style={[styles.ground, { backgroundImage: groundOf(gradientColors) }]} />
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.backdrop },
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    aspectRatio: 1,
    // On a turned tablet the square would reach out of the page, which browsers then scroll.
    maxHeight: '100%',
    pointerEvents: 'none',
  },
});
