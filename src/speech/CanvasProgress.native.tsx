import { useEffect, useEffectEvent, useId, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg';
import { type CanvasProgressProps, RING_COLORS } from './CanvasProgress.types';
import { ringOf } from './ring';

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** A ring that fills once. With other measures it starts anew. */
export function CanvasProgress(props: CanvasProgressProps) {
  const { size, length } = ringOf(props);
  return <Ring key={`${props.duration} ${size} ${length}`} {...props} />;
}

function Ring({ duration, colors = RING_COLORS, onComplete, ...measures }: CanvasProgressProps) {
  const { size, length, path } = ringOf({ duration, ...measures });
  const id = useId();
  const [offset] = useState(() => new Animated.Value(length));
  const complete = useEffectEvent(() => onComplete?.());
  useEffect(() => {
    const filling = Animated.timing(offset, {
      toValue: 0,
      duration: duration * 1000,
      easing: Easing.linear,
      // The native driver can't move strokes.
      useNativeDriver: false,
    });
    filling.start(({ finished }) => {
      if (finished) complete();
    });
    return () => filling.stop();
  }, [offset, duration]);

  return (
    <Svg width={size} height={size}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={colors.top} />
          <Stop offset="1" stopColor={colors.bottom} />
        </LinearGradient>
      </Defs>
      <AnimatedPath {...path} stroke={`url(#${id})`} strokeDashoffset={offset} />
    </Svg>
  );
}
