import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { type GradientDirection, linearGradient } from './gradient';

interface GradientViewProps extends ViewProps {
  /** Colours such as "#fff 37%"; one fills the box plainly. */
  colors?: readonly string[];
  direction?: GradientDirection;
  borderRadius?: number;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function GradientView({
  colors = [],
  direction = 'right',
  borderRadius = 0,
  opacity = 1,
  style,
  ...rest
}: GradientViewProps) {
  const shape = { borderRadius, opacity };
  if (colors.length === 0) return <View {...rest} style={[style, shape]} />;
  if (colors.length === 1) return <View {...rest} style={[{ backgroundColor: colors[0] }, shape, style]} />;
  return (
    <View
      {...rest}
      style={[{ overflow: 'hidden', backgroundImage: linearGradient(colors, direction) }, shape, style]}
    />
  );
}
