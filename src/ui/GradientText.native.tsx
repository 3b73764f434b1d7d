import { useId, useState } from 'react';
import { View } from 'react-native';
import { Defs, LinearGradient, Stop, Svg, Text as SvgText } from 'react-native-svg';
import type { GradientTextProps } from './GradientText.types';
import { buildGradientStops, getCoords, getCssAngleGradientLine } from './gradient';
import { Text } from './Text';
import { parseStyle, StyleSheet } from './theme';

export function GradientText({ text, colors = [], direction = 'right', angle, style }: GradientTextProps) {
  const id = useId();
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  if (colors.length < 2)
    return <Text style={[style, colors.length === 1 && { color: colors[0] }]}>{text}</Text>;

  const line = typeof angle === 'number' ? getCssAngleGradientLine(angle) : getCoords(direction);
  const { textStyle, viewStyle } = parseStyle(style);
  const { fontSize = 16, fontWeight = 'normal', fontFamily, letterSpacing, textAlign } = textStyle;
  const centred = textAlign === 'center';
  return (
    <View accessible accessibilityRole="text" aria-label={text} style={viewStyle}>
      {/* Gives the canvas its size, where texts don't follow the size that is set in the phone. */}
      <Text
        allowFontScaling={false}
        style={[textStyle, styles.measure]}
        onLayout={({ nativeEvent: { layout } }) =>
          setSize((old) => (old.width === layout.width && old.height === layout.height ? old : layout))
        }
      >
        {text}
      </Text>
      {width > 0 && height > 0 && (
        // Without a size in points, of which the package would keep only whole ones.
        <Svg style={StyleSheet.absoluteFill}>
          <Defs>
            <LinearGradient id={id} {...line}>
              {buildGradientStops(colors).map((stop, i) => (
                <Stop key={i} offset={stop.offset} stopColor={stop.color} stopOpacity={stop.opacity} />
              ))}
            </LinearGradient>
          </Defs>
          <SvgText
            fill={`url(#${id})`}
            x={centred ? width / 2 : 0}
            y={fontSize * 0.9}
            textAnchor={centred ? 'middle' : 'start'}
            fontSize={fontSize}
            fontWeight={fontWeight}
            fontFamily={fontFamily}
            letterSpacing={letterSpacing}
          >
            {text}
          </SvgText>
        </Svg>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  measure: { opacity: 0 },
});
