import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

interface TranslateTapProps {
  isOpen: boolean;
  /** The line, where a page has many. */
  of?: string;
  onPress(): void;
}

/** Shows or hides what a line means in Chinese. */
export const TranslateTap = ({ isOpen, of = '', onPress }: TranslateTapProps) => (
  <Tap
    label={`${isOpen ? '收起翻译' : '翻译'} ${of}`.trim()}
    onPress={onPress}
    hitSlop={s(8)}
    style={styles.button}
  >
    <Text style={styles.sign}>{isOpen ? '▲' : '中'}</Text>
  </Tap>
);

const styles = StyleSheet.create({
  button: {
    width: ms(24),
    height: ms(24),
    borderRadius: ms(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Ground.quiet,
  },
  sign: { ...Type.tiny, color: Ink.soft },
});
