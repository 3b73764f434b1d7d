import { useEffect, useState } from 'react';
import { Animated, Text } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { GradientView } from '@/ui/GradientView';
import { ms, StyleSheet, s, shadow } from '@/ui/theme';

const bands = [
  { least: 85, colors: ['#16D0AE', '#59C48A'] },
  { least: 60, colors: ['#FABF2B', '#FD9700'] },
  { least: Number.NEGATIVE_INFINITY, colors: ['#F15887', '#FE9B86'] },
];

/** The score of a word, over the lower left corner of its picture. */
export function WordStudyScoreBadge({ suggestedScore }: { suggestedScore: number }) {
  const [scale] = useState(() => new Animated.Value(0.4));
  useEffect(() => {
    const pop = Animated.spring(scale, { toValue: 1, friction: 5, tension: 140, useNativeDriver });
    pop.start();
    return () => pop.stop();
  }, [scale]);
  const score = Math.round(suggestedScore);
  const colors = bands.find(({ least }) => suggestedScore >= least)?.colors;
  return (
    <Animated.View
      accessible
      role="status"
      aria-label={`得分 ${score}`}
      style={[styles.place, { transform: [{ scale }] }]}
    >
      <GradientView colors={colors} direction="bottom" style={styles.badge} borderRadius={s(25)}>
        <Text style={styles.score}>{score}</Text>
      </GradientView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: s(12),
    bottom: s(-14),
    borderRadius: s(25),
    ...shadow('rgba(17, 24, 28, 0.18)', 0, 4, 10),
  },
  badge: {
    width: s(50),
    height: s(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: s(2.5),
    borderColor: '#fff',
  },
  score: { fontSize: ms(20), fontWeight: 'bold', color: '#fff', fontVariant: ['tabular-nums'] },
});
