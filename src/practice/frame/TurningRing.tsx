import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { StyleSheet, s } from '@/ui/theme';

/** A ring that turns for as long as it is mounted. */
export function TurningRing() {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const loop = Animated.loop(Animated.timing(turn, { toValue: 1, duration: 2000, useNativeDriver }));
    loop.start();
    return () => loop.stop();
  }, [turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={[styles.ring, { transform: [{ rotate }] }]} />;
}

const styles = StyleSheet.create({
  ring: {
    width: s(17),
    height: s(17),
    borderRadius: s(8.5),
    borderWidth: s(3),
    borderColor: '#E0E0FF',
    borderTopColor: '#6663E1',
  },
});
