import type { ReactNode } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { linearGradient } from '../gradient';
import { hexAlpha, StyleSheet } from '../theme';

export interface GradientPageProps {
  /** May hold animated values. */
  pageStyle?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  /** The first fades into the second; one alone fades out. */
  gradientColors?: readonly string[];
  children?: ReactNode;
}

const HIGHLIGHT = 'radial-gradient(100% 50% at 100% 0%, rgba(255,255,255,1) 0%, rgba(255,255,255,0) 100%)';

/** The ground of a page: a soft colour at the top that fades out within a square. */
export function GradientPage({ pageStyle, gradientColors = [], children }: GradientPageProps) {
  const [from = '#D9F8F2', to = gradientColors.length > 0 ? from : '#FFFFFF'] = gradientColors;
  const fading = linearGradient([from, hexAlpha(to, 0)], 'bottom');
  return (
    <Animated.View style={[styles.page, pageStyle]}>
      <View style={[styles.ground, { backgroundImage: `${HIGHLIGHT}, ${fading}` }]} />
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#f9fcfb' },
  ground: { position: 'absolute', top: 0, left: 0, width: '100%', aspectRatio: 1, pointerEvents: 'none' },
});
