import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { GradientIcon } from '@/ui/GradientIcon';
import { Text } from '@/ui/Text';
import { Colors, Ground, ms, StyleSheet, Type } from '@/ui/theme';

const SPARKS = 8;
const sparkColors = [Colors.light.gold, Colors.light.goldGrad, Colors.light.tintGrad];

/** Cups just won: they pop up with a few sparks. */
export function CupBadge({ count }: { count: number }) {
  const [{ pop, burst }] = useState(() => ({ pop: new Animated.Value(0), burst: new Animated.Value(0) }));
  useEffect(() => {
    const show = Animated.parallel([
      Animated.spring(pop, { toValue: 1, friction: 4, tension: 120, useNativeDriver }),
      Animated.timing(burst, {
        toValue: 1,
        duration: 700,
        easing: Easing.out(Easing.cubic),
        useNativeDriver,
      }),
    ]);
    show.start();
    return () => show.stop();
  }, [pop, burst]);
  return (
    <View accessible role="status" aria-label={`获得${count}个奖杯`} style={styles.place}>
      {Array.from({ length: SPARKS }, (_, i) => (
        <Spark key={i} index={i} burst={burst} />
      ))}
      <Animated.View style={[styles.badge, { transform: [{ scale: pop }] }]}>
        <GradientIcon
          name="cup"
          size={ms(20)}
          colors={[Colors.light.goldGrad, Colors.light.gold]}
          direction="bottom"
        />
        <Text style={styles.count}>+{count}</Text>
      </Animated.View>
    </View>
  );
}

function Spark({ index, burst }: { index: number; burst: Animated.Value }) {
  const angle = (2 * Math.PI * (index + 0.5)) / SPARKS;
  const fly = (distance: number) => burst.interpolate({ inputRange: [0, 1], outputRange: [0, distance] });
  const opacity = burst.interpolate({ inputRange: [0, 0.2, 1], outputRange: [0, 1, 0] });
  const transform = [
    { translateX: fly(ms(38) * Math.cos(angle)) },
    { translateY: fly(ms(18) * Math.sin(angle)) },
  ];
  const backgroundColor = sparkColors[index % sparkColors.length];
  return <Animated.View style={[styles.spark, { opacity, transform, backgroundColor }]} />;
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', marginLeft: ms(10) },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ms(4),
    paddingHorizontal: ms(12),
    paddingVertical: ms(3),
    borderRadius: ms(15),
    backgroundColor: Ground.gold,
  },
  count: { ...Type.lead, fontWeight: '600', color: Colors.light.icon },
  spark: { position: 'absolute', width: ms(5), height: ms(5), borderRadius: ms(3), pointerEvents: 'none' },
});
