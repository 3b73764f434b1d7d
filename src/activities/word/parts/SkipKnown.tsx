import { Pressable, Text } from 'react-native';
import { isTablet } from '@/base/device';
import { IconFont } from '@/ui/IconFont';
import { ms, StyleSheet, s } from '@/ui/theme';
import { useBusy } from '@/ui/useBusy';

/** Takes the word on screen out of the lesson. */
export function SkipKnown({ isHidden, onPress }: { isHidden: boolean; onPress(): Promise<void> }) {
  const { run } = useBusy();
  return (
    <Pressable
      role="button"
      disabled={isHidden}
      aria-hidden={isHidden}
      hitSlop={10}
      onPress={() => void run(onPress)}
      style={[styles.link, isHidden && styles.hidden]}
    >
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
    paddingTop: s(4),
    // On phones the main button rises above the footer.
    paddingBottom: s(isTablet ? 12 : 28),
  },
  // Keeps its room, so that nothing above it moves.
  hidden: { opacity: 0 },
  text: { fontSize: ms(14), lineHeight: ms(20), color: '#8B9490', textDecorationLine: 'underline' },
});
