import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { useNativeDriver } from './animation';
import { motionTime } from './lessMotion';

interface Transition {
  visible: boolean;
  /** A sheet slides, a dialog grows. */
  sheet: boolean;
  /** Milliseconds. */
  duration: number;
  onHidden?(): void;
}

/** Keeps a modal mounted until it has faded out, and says so once. */
export function useModalTransition({ visible, sheet, duration, onHidden }: Transition) {
  const [values] = useState(() => ({
    opacity: new Animated.Value(0),
    slide: new Animated.Value(0),
    scale: new Animated.Value(0.8),
  }));
  const [mounted, setMounted] = useState(visible);
  if (visible && !mounted) setMounted(true);

  const end = useEffectEvent(() => {
    setMounted(false);
    onHidden?.();
  });

  useEffect(() => {
    if (!mounted) return;
    const to = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: motionTime(duration), useNativeDriver });
    const moving = sheet
      ? to(values.slide, visible ? 1 : 0)
      : visible && motionTime(duration)
        ? Animated.spring(values.scale, { toValue: 1, friction: 6, useNativeDriver })
        : to(values.scale, visible ? 1 : 0.8);
    const transition = Animated.parallel([to(values.opacity, visible ? 1 : 0), moving]);
    transition.start(({ finished }) => {
      if (finished && !visible) end();
    });
    return () => transition.stop();
  }, [mounted, visible, sheet, duration, values]);

  return { mounted, ...values };
}
