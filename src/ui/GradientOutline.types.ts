import type { StyleProp, ViewStyle } from 'react-native';

export interface GradientOutlineProps {
  colors: readonly string[];
  /** With the corner radius of the box that it outlines. */
  style: StyleProp<ViewStyle>;
}
