import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { motionTime } from './lessMotion';
import type { Frame, MovingProps } from './Moving.types';

export { BOUNCE, SETTLE } from './Moving.types';

/** Moves its contents, beside the script. */
export function Moving({ frames, time, easing, repeats = false, isOn = true, onEnd, ...props }: MovingProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const end = useEffectEvent(() => onEnd?.());
  const start = useEffectEvent(() => {
    const motion = Animated.timing(progress, {
      toValue: isOn ? 1 : 0,
      duration: repeats ? time : motionTime(time),
      easing: easing ? Easing.bezier(...easing) : Easing.linear,
      useNativeDriver: true,
    });
    return repeats ? Animated.loop(motion) : motion;
  });
  useEffect(() => {
    const motion = start();
    motion.start(({ finished }) => {
      if (finished && isOn) end();
    });
    return () => motion.stop();
  }, [isOn]);

  const through = (name: keyof Frame, usual: number) =>
    progress.interpolate({
      inputRange: frames.map((_, at) => at / (frames.length - 1)),
      outputRange: frames.map((frame) => frame[name] ?? usual),
    });
  const turn = through('turn', 0).interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] });
  const place = [
    { translateX: through('x', 0) },
    { translateY: through('y', 0) },
    { rotate: turn },
    { scale: through('scale', 1) },
    { scaleX: through('scaleX', 1) },
  ];
  return (
    <Animated.View {...props} style={[props.style, { opacity: through('opacity', 1), transform: place }]} />
  );
}
