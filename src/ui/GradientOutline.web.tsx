import { View, type ViewStyle } from 'react-native';
import type { GradientOutlineProps } from './GradientOutline.types';
import { linearGradient } from './gradient';
import { s } from './theme';

/** Cuts all but the border out of a filled box. */
const frame = {
  padding: s(1),
  maskImage: 'linear-gradient(#000 0 0), linear-gradient(#000 0 0)',
  maskClip: 'content-box, border-box',
  maskComposite: 'exclude',
} as ViewStyle;

export function GradientOutline({ colors, style }: GradientOutlineProps) {
  return <View style={[frame, style, { backgroundImage: linearGradient(colors) }]} />;
}
