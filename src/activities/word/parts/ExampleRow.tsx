import { Pressable, Text, View } from 'react-native';
import { isTablet } from '@/base/device';
import { IconFont } from '@/ui/IconFont';
import { Colors, ms, StyleSheet, s } from '@/ui/theme';
import type { WordExample } from '../definitions';
import { MarkedText, withoutMarks } from './MarkedText';

interface ExampleRowProps {
  example: Partial<WordExample['picExample']>;
  isPlaying: boolean;
  /** Plays the sentence, or stops it. */
  onPress(): void;
}

export function ExampleRow({ example, isPlaying, onPress }: ExampleRowProps) {
  return (
    <Pressable
      role="button"
      aria-label={withoutMarks(example.en)}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.sound, isPlaying && styles.playing]}>
        <IconFont
          name={isPlaying ? 'zhengzaibofang' : 'sound'}
          size={ms(18)}
          color={isPlaying ? '#fff' : Colors.light.tint}
        />
      </View>
      <View style={styles.texts}>
        <MarkedText text={example.en} style={styles.english} markStyle={styles.mark} />
        <Text style={styles.chinese}>{withoutMarks(example.zh)}</Text>
      </View>
    </Pressable>
  );
}

const size = isTablet ? 20 : 16;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    padding: s(12),
    borderRadius: s(12),
    backgroundColor: '#F3FAF6',
  },
  pressed: { opacity: 0.7 },
  sound: {
    width: ms(36),
    height: ms(36),
    borderRadius: ms(18),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
  playing: { backgroundColor: Colors.light.tint },
  texts: { flex: 1, gap: s(2) },
  english: { fontSize: ms(size), lineHeight: ms(1.5 * size), color: Colors.light.text },
  mark: { color: '#3BC97C', fontWeight: '600' },
  chinese: { fontSize: ms(0.85 * size), lineHeight: ms(1.3 * size), color: '#6B7672' },
});
