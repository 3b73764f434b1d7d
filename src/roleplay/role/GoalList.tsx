import { useEffect, useState } from 'react';
import { Animated, Easing, ScrollView, View } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { pane } from '../call/glass';

interface GoalListProps {
  /** The Chinese texts by their keys. */
  goals: Record<string, string>;
  done: readonly string[];
  /** The goals that the pupil has just reached. */
  fresh: readonly string[];
}

/** The goals of a call: it comes up when one is reached, and goes by itself. */
export function GoalList({ goals, done, fresh }: GoalListProps) {
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const move = (toValue: number) =>
      Animated.timing(shown, { toValue, duration: 1000, easing: Easing.inOut(Easing.ease), useNativeDriver });
    const showing = Animated.sequence([move(1), Animated.delay(3000), move(0)]);
    showing.start();
    return () => showing.stop();
  }, [shown]);
  return (
    <Animated.View style={[styles.pane, { opacity: shown, transform: [{ scale: shown }] }]}>
      <ScrollView contentContainerStyle={styles.list}>
        {Object.entries(goals).map(([key, text]) => (
          <View key={key} style={styles.row}>
            <GoalItemIcon completed={done.includes(key)} isNewCompletion={fresh.includes(key)} />
            <Text numberOfLines={1} style={styles.text}>
              {key}. {text}
            </Text>
          </View>
        ))}
      </ScrollView>
    </Animated.View>
  );
}

interface GoalItemIconProps {
  completed: boolean;
  isNewCompletion: boolean;
}

function GoalItemIcon({ completed, isNewCompletion }: GoalItemIconProps) {
  if (!completed) return <View style={styles.open} />;
  return isNewCompletion ? <StampedTick /> : <IconFont name="qiandao2" size={ms(22)} color={Ink.onColor} />;
}

/** Comes down on the list like a stamp, green until it has settled. */
function StampedTick() {
  const [landing] = useState(() => new Animated.Value(0));
  const [hasLanded, setLanded] = useState(false);
  useEffect(() => {
    const fall = Animated.timing(landing, {
      toValue: 1,
      duration: 1000,
      delay: 500,
      easing: Easing.in(Easing.ease),
      useNativeDriver,
    });
    fall.start(({ finished }) => finished && setLanded(true));
    return () => fall.stop();
  }, [landing]);
  const scale = landing.interpolate({ inputRange: [0, 1], outputRange: [2.5, 1] });
  return (
    <Animated.View style={{ opacity: landing, transform: [{ scale }] }}>
      <IconFont name="qiandao2" size={ms(22)} color={hasLanded ? Ink.onColor : '#59C48A'} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pane: { ...pane, flexShrink: 1 },
  list: { gap: s(12), padding: s(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  open: {
    width: ms(20),
    height: ms(20),
    margin: ms(1),
    borderRadius: ms(10),
    borderWidth: 1.5,
    borderColor: Ink.onColor,
  },
  text: { ...Type.lead, flex: 1, color: Ink.onColor },
});
