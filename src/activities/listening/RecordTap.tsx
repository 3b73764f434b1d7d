import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { linearGradient } from '@/ui/gradient';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Gradients, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

interface RecordTapProps {
  /** The number of the question, for who can't see where the button stands. */
  number: number;
  isOn: boolean;
  onPress(): void;
}

/** Starts and ends a recording that may take as long as the pupil likes. */
export const RecordTap = ({ number, isOn, onPress }: RecordTapProps) => (
  <View style={styles.place}>
    {isOn && [0, 500, 1000].map((delay) => <Ring key={delay} delay={delay} />)}
    <Tap label={isOn ? '结束录音' : `录音回答第${number}题`} onPress={onPress} style={styles.button}>
      {isOn ? (
        <Text style={styles.end}>{'结束\n录音'}</Text>
      ) : (
        <IconFont name="audio-fill" size={ms(28)} color={Ink.onColor} />
      )}
    </Tap>
  </View>
);

/** Grows out of the button and fades, again and again. */
function Ring({ delay }: { delay: number }) {
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growing = Animated.loop(Animated.timing(way, { toValue: 1, duration: 1500, useNativeDriver }));
    const timer = setTimeout(growing.start, delay);
    return () => {
      clearTimeout(timer);
      growing.stop();
    };
  }, [way, delay]);
  const opacity = way.interpolate({ inputRange: [0, 0.01, 1], outputRange: [0, 0.6, 0] });
  const scale = way.interpolate({ inputRange: [0, 1], outputRange: [1, 1.5] });
  return <Animated.View style={[styles.ring, { opacity, transform: [{ scale }] }]} />;
}

const SIZE = s(60);
const styles = StyleSheet.create({
  place: { alignSelf: 'center', width: SIZE, height: SIZE, marginVertical: s(12) },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundImage: linearGradient(Gradients.green),
  },
  end: { ...Type.label, fontWeight: '600', textAlign: 'center', color: Ink.onColor },
  ring: {
    ...StyleSheet.absoluteFill,
    borderWidth: s(2),
    borderRadius: SIZE / 2,
    borderColor: Ink.tint,
    pointerEvents: 'none',
  },
});
