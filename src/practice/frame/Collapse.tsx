import { type ReactNode, useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { ms, StyleSheet, s, Type } from '@/ui/theme';

interface CollapseProps {
  title: string;
  content: ReactNode;
}

/** More about a word, under a title that folds it away. */
export function Collapse({ title, content }: CollapseProps) {
  const [isOpen, setOpen] = useState(true);
  const [turn] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const turning = Animated.timing(turn, { toValue: isOpen ? 1 : 0, duration: 300, useNativeDriver });
    turning.start();
    return () => turning.stop();
  }, [isOpen, turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['360deg', '180deg'] });

  return (
    <View style={styles.panel}>
      <Tap label={title} aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        <Animated.View style={{ transform: [{ rotate }] }}>
          <IconFont name="arrow-down" size={ms(15)} color="#666666" />
        </Animated.View>
      </Tap>
      {isOpen && <View style={styles.content}>{content}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { width: '100%', paddingVertical: s(12.5), borderTopWidth: s(0.5), borderTopColor: '#eee' },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...Type.heading, fontWeight: 'bold', color: '#000' },
  content: { marginTop: s(10) },
});
