import { Pressable, Text } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { ms, StyleSheet, s } from '@/ui/theme';

/** Takes the word on screen out of the lesson. */
export function SkipKnown({ onPress }: { onPress(): void }) {
  return (
    <Pressable role="button" hitSlop={10} onPress={onPress} style={styles.link}>
      <IconFont name="skip" size={ms(15)} color="#8B9490" />
      <Text style={styles.text}>跳过熟词</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(4),
    paddingTop: s(8),
    // Clear of the main button, which rises above the footer.
    paddingBottom: s(32),
  },
  text: { fontSize: ms(14), lineHeight: ms(20), color: '#8B9490', textDecorationLine: 'underline' },
});
