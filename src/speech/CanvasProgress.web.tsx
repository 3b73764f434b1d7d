import { useEffect, useEffectEvent, useId, useRef } from 'react';
import { View } from 'react-native';
import { type CanvasProgressProps, RING_COLORS } from './CanvasProgress.types';
import { ringOf } from './ring';

/** A ring that fills once, moved by the browser alone. With other measures it starts anew. */
export function CanvasProgress({
  duration,
  colors = RING_COLORS,
  onComplete,
  ...measures
}: CanvasProgressProps) {
  const { size, length, path } = ringOf({ duration, ...measures });
  const id = useId();
  const arc = useRef<SVGPathElement>(null);
  const complete = useEffectEvent(() => onComplete?.());
  useEffect(() => {
    const steps = [{ strokeDashoffset: length }, { strokeDashoffset: 0 }];
    const filling = arc.current?.animate(steps, { duration: duration * 1000, fill: 'forwards' });
    if (filling) filling.onfinish = complete;
    return () => filling?.cancel();
  }, [duration, length]);

  return (
    <View style={{ width: size, height: size }}>
      <svg aria-hidden width={size} height={size} style={{ overflow: 'visible' }}>
        <linearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <stop offset="0" stopColor={colors.top} />
          <stop offset="1" stopColor={colors.bottom} />
        </linearGradient>
        <path ref={arc} {...path} stroke={`url(#${id})`} strokeDashoffset={length} />
      </svg>
    </View>
  );
}
