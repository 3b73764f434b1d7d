import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { Ground, StyleSheet } from '@/ui/theme';

/** Covers the sign-in page in white until its pictures had time to load. */
export function OpeningCover() {
  const [opacity] = useState(() => new Animated.Value(1));
  const [gone, setGone] = useState(false);
  useEffect(() => {
    const fading = Animated.timing(opacity, { toValue: 0, delay: 800, duration: 220, useNativeDriver });
    fading.start(({ finished }) => finished && setGone(true));
    return () => fading.stop();
  }, [opacity]);
  return gone ? null : <Animated.View style={[styles.cover, { opacity }]} />;
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Ground.page, pointerEvents: 'none' },
});
