import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react';
import { View, type ViewStyle } from 'react-native';
import { motionTime } from './lessMotion';
import type { Frame, MovingProps } from './Moving.types';

export { BOUNCE, SETTLE } from './Moving.types';

const look = ({ x = 0, y = 0, scale = 1, scaleX = 1, turn = 0, opacity = 1 }: Frame) => ({
  opacity,
  transform: `translate(${x}px, ${y}px) rotate(${turn}deg) scale(${scale * scaleX}, ${scale})`,
});

/** Moves its contents. The browser does it beside the script, so that it stays smooth while a page is busy. */
export function Moving({ frames, time, easing, repeats = false, isOn = true, onEnd, ...props }: MovingProps) {
  const box = useRef<ComponentRef<typeof View>>(null);
  const wasOn = useRef(false);
  const end = useEffectEvent(() => onEnd?.());
  const start = useEffectEvent(() => {
    const way = frames.map(look);
    const element = box.current as unknown as HTMLElement;
    return element.animate(isOn ? way : way.reverse(), {
      duration: repeats ? time : motionTime(time),
      easing: easing ? `cubic-bezier(${easing.join()})` : 'linear',
      iterations: repeats ? Number.POSITIVE_INFINITY : 1,
      fill: 'both',
    });
  });
  useEffect(() => {
    if (!isOn && !wasOn.current) return;
    wasOn.current = isOn;
    const motion = start();
    if (isOn) motion.onfinish = () => end();
    return () => motion.cancel();
  }, [isOn]);
  return <View {...props} ref={box} style={[props.style, look(frames[0]) as ViewStyle]} />;
}
