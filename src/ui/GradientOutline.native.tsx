import { useId, useState } from 'react';
import { View } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';
import type { GradientOutlineProps } from './GradientOutline.types';
import { buildGradientStops } from './gradient';
import { StyleSheet, s } from './theme';

export function GradientOutline({ colors, style }: GradientOutlineProps) {
  const id = useId();
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const line = s(1);
  const radius = Number(StyleSheet.flatten(style)?.borderRadius) || 0;
  return (
    <View
      style={style}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize((old) => (old.width === layout.width && old.height === layout.height ? old : layout))
      }
    >
      {width > 0 && height > 0 && (
        // It fills its place by itself: the package cuts a size in points to whole ones, and the line with it.
        <Svg>
          <Defs>
            <LinearGradient id={id}>
              {buildGradientStops(colors).map((stop, i) => (
                <Stop key={i} offset={stop.offset} stopColor={stop.color} stopOpacity={stop.opacity} />
              ))}
            </LinearGradient>
          </Defs>
          <Rect
            x={line / 2}
            y={line / 2}
            width={width - line}
            height={height - line}
            rx={radius - line / 2}
            fill="none"
            stroke={`url(#${id})`}
            strokeWidth={line}
          />
        </Svg>
      )}
    </View>
  );
}
