import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { Grade } from '@/practice/sentence/leadLook';
import { useNativeDriver } from '@/ui/animation';
import { Picture } from '@/ui/Picture';
import { StyleSheet, s } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';

/** The grade of a reading pops up over the bar. */
export function ResultPop({ grade }: { grade: Grade }) {
  const [scale] = useState(() => new Animated.Value(0.3));
  useEffect(() => {
    const to = (toValue: number, duration: number) =>
      Animated.timing(scale, { toValue, duration, useNativeDriver });
    const pop = Animated.sequence([to(1.1, 280), to(1, 120)]);
    pop.start();
    return () => pop.stop();
  }, [scale]);
  const label = `等级 ${grade}`;
  useAnnounce(label);
  return (
    <Animated.View
      accessible
      role="status"
      aria-label={label}
      style={[styles.pop, { transform: [{ scale }] }]}
    >
      <Picture path={`assets/discover/photo/result-${grade.toLowerCase()}.png`} style={styles.picture} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pop: {
    position: 'absolute',
    bottom: '100%',
    alignSelf: 'center',
    marginBottom: s(8),
    pointerEvents: 'none',
  },
  picture: { width: s(90), height: s(90) },
});
