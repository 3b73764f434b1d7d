import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { StyleSheet } from '@/ui/theme';

interface SayingIconProps {
  size: number;
  color: string;
  /** Lets the speaker's waves fill in, over and over. */
  isMoving: boolean;
  style?: StyleProp<ViewStyle>;
}

/** How much of the icon the speaker without its waves takes. */
const SPEAKER = 0.38;

export function SayingIcon({ size, color, isMoving, style }: SayingIconProps) {
  const [shown] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (!isMoving) return;
    shown.setValue(SPEAKER);
    // The native driver can't animate a width.
    const filling = Animated.timing(shown, { toValue: 1, duration: 2000, useNativeDriver: false });
    const loop = Animated.loop(filling);
    loop.start();
    return () => {
      loop.stop();
      shown.setValue(1);
    };
  }, [isMoving, shown]);
  const width = shown.interpolate({ inputRange: [0, 1], outputRange: [0, size] });
  return (
    // The box keeps its width, so that the speaker stays where it is.
    <Animated.View style={[{ width: size, height: size }, style]}>
      <Animated.View style={[styles.clip, { width, height: size }]}>
        <IconFont name="saying" size={size} color={color} />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ clip: { overflow: 'hidden', alignItems: 'flex-start' } });
