import { isTablet } from '@/base/device';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { useBusy } from '@/ui/useBusy';

/** Takes the word on screen out of the lesson. */
export function SkipKnown({ isHidden, onPress }: { isHidden: boolean; onPress(): Promise<void> }) {
  const { run } = useBusy();
  return (
    <Tap
      label="跳过熟词"
      disabled={isHidden}
      aria-hidden={isHidden}
      hitSlop={10}
      onPress={() => void run(onPress)}
      style={[styles.link, isHidden && styles.hidden]}
    >
      <IconFont name="skip" size={ms(15)} color={Ink.muted} />
      <Text style={styles.text}>跳过熟词</Text>
    </Tap>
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
  // The hidden link keeps its room, so that nothing above it moves.
  hidden: { opacity: 0 },
  text: { ...Type.label, color: Ink.muted, textDecorationLine: 'underline' },
});
