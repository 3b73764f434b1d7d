import { createElement, useId } from 'react';
import { View } from 'react-native';
import type { CanvasProps } from './Canvas.types';
import { paintedWith } from './drawing';

/** The browser draws vector shapes by itself. */
export function Canvas({ drawing, size, color, gradient, style, ...rest }: CanvasProps) {
  const id = useId();
  const { shapes, ...attributes } = paintedWith(drawing, gradient ? `url(#${id})` : color);
  const named = rest.accessibilityLabel ?? rest['aria-label'];
  return (
    <View
      role={named ? 'img' : undefined}
      aria-hidden={!named}
      {...rest}
      style={[{ width: size, height: size, flexShrink: 0 }, style]}
    >
      <svg aria-hidden width={size} height={size} {...attributes}>
        {gradient && (
          <linearGradient id={id} gradientUnits="userSpaceOnUse" {...gradient.line}>
            {gradient.stops.map((stop, i) => (
              <stop key={i} offset={stop.offset} stopColor={stop.color} stopOpacity={stop.opacity} />
            ))}
          </linearGradient>
        )}
        {shapes.map(([tag, shape], i) => createElement(tag, { key: i, ...shape }))}
      </svg>
    </View>
  );
}
