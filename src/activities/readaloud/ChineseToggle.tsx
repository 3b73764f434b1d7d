import { Text } from 'react-native';
import { Tap } from '@/ui/Tap';
import { Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

interface ChineseToggleProps {
  isOn: boolean;
  /** The sentence, where a page has many. */
  of?: string;
  onPress(): void;
}

/** Shows and hides the Chinese of a sentence. */
export const ChineseToggle = ({ isOn, of = '', onPress }: ChineseToggleProps) => (
  <Tap
    label={`中文 ${of}`.trim()}
    aria-expanded={isOn}
    hitSlop={s(8)}
    onPress={onPress}
    style={styles.button}
  >
    <Text style={styles.text}>{isOn ? '▲' : '中'}</Text>
  </Tap>
);

const styles = StyleSheet.create({
  button: {
    width: ms(28),
    height: ms(28),
    borderRadius: ms(14),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Ground.quiet,
  },
  text: { ...Type.tiny, color: Ink.soft },
});
