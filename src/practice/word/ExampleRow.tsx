import { View } from 'react-native';
import { isTablet } from '@/base/device';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, Ground, Ink, ms, StyleSheet, s } from '@/ui/theme';
import type { WordExample } from './definitions';
import { MarkedText, withoutMarks } from './MarkedText';

interface ExampleRowProps {
  example: Partial<WordExample['picExample']>;
  isPlaying: boolean;
  /** For young children. */
  isLarge?: boolean;
  /** Plays the sentence, or stops it. */
  onPress(): void;
}

export function ExampleRow({ example, isPlaying, isLarge, onPress }: ExampleRowProps) {
  return (
    <Tap
      label={withoutMarks(example.en)}
      details={[withoutMarks(example.zh)]}
      onPress={onPress}
      style={styles.row}
    >
      <View style={[styles.sound, isPlaying && styles.playing]}>
        <IconFont
          name={isPlaying ? 'zhengzaibofang' : 'sound'}
          size={ms(18)}
          color={isPlaying ? Ink.onColor : Ink.tint}
        />
      </View>
      <View style={styles.texts}>
        <MarkedText
          text={example.en}
          style={[styles.english, isLarge && styles.large]}
          markStyle={styles.mark}
        />
        <Text style={styles.chinese}>{withoutMarks(example.zh)}</Text>
      </View>
    </Tap>
  );
}

const size = isTablet ? 20 : 16;
const large = isTablet ? 24 : 18;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    padding: s(12),
    borderRadius: s(12),
    backgroundColor: Ground.pale,
  },
  sound: {
    width: ms(36),
    height: ms(36),
    borderRadius: ms(18),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Ground.page,
  },
  playing: { backgroundColor: Colors.light.tint },
  texts: { flex: 1, gap: s(2) },
  english: { fontSize: ms(size), lineHeight: ms(1.5 * size), color: Ink.strong },
  large: { fontSize: ms(large), lineHeight: ms(1.5 * large) },
  mark: { color: Ink.tint, fontWeight: '600' },
  chinese: { fontSize: ms(0.85 * size), lineHeight: ms(1.3 * size), color: Ink.soft },
});
