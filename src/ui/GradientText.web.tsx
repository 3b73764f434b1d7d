import type { TextStyle } from 'react-native';
import type { GradientTextProps } from './GradientText.types';
import { linearGradient } from './gradient';
import { Text } from './Text';

/** Shows the background through the letters only. */
const letters = { color: 'transparent', backgroundClip: 'text', WebkitBackgroundClip: 'text' } as TextStyle;

export function GradientText({ text, colors = [], direction, angle, style }: GradientTextProps) {
  if (colors.length < 2)
    return <Text style={[style, colors.length === 1 && { color: colors[0] }]}>{text}</Text>;
  const backgroundImage = linearGradient(colors, angle ?? direction);
  return (
    <Text style={style}>
      {/* Inline, so that the colours run over the letters and not over the whole line. */}
      <Text style={[letters, { backgroundImage } as TextStyle]}>{text}</Text>
    </Text>
  );
}
