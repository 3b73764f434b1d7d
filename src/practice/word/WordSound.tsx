import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

interface WordSoundProps {
  phonetics?: string;
  isPlaying: boolean;
  /** Whether there is something to hear. */
  canHear?: boolean;
  /** Plays the word, or stops it. */
  onPress(): void;
}

/** How a word sounds, to read and to hear. */
export const WordSound = ({ phonetics = '', isPlaying, canHear = true, onPress }: WordSoundProps) => (
  <Tap label="播放单词发音" disabled={!canHear} hitSlop={8} onPress={onPress} style={styles.row}>
    <IconFont
      name={isPlaying ? 'zhengzaibofang' : 'sound'}
      size={ms(22)}
      color={isPlaying ? Ink.tint : Ink.soft}
    />
    <Text style={styles.text}>/{phonetics}/</Text>
  </Tap>
);

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: s(8) },
  text: { ...Type.display, flexShrink: 1, color: Ink.soft },
});
