import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { useNativeDriver } from '@/ui/animation';

interface PulseProps {
  /** The sizes that it goes through, from 1 and back to it. */
  sizes: readonly number[];
  /** Milliseconds from one to the next. */
  time: number;
  /** Only its height. */
  upright?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Grows and shrinks for as long as it is there. */
export function Pulse({ sizes, time, upright = false, style, children }: PulseProps) {
  const [size] = useState(() => new Animated.Value(1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the sizes of a place on the screen never change
  useEffect(() => {
    const steps = [...sizes, 1].map((toValue) =>
      Animated.timing(size, { toValue, duration: time, easing: Easing.inOut(Easing.sin), useNativeDriver }),
    );
    const loop = Animated.loop(Animated.sequence(steps));
    loop.start();
    return () => loop.stop();
  }, [size, time]);
  return (
    <Animated.View style={[style, { transform: [upright ? { scaleY: size } : { scale: size }] }]}>
      {children}
    </Animated.View>
  );
}
