import { Canvas } from '@/ui/icons/Canvas';
import type { Drawing } from '@/ui/icons/drawing';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s } from '@/ui/theme';

const mark: Drawing = {
  shapes: [
    'M12 7.3C11 7.3 9.6 6.3 7.8 6.3 4.9 6.3 3 8.9 3 12.4c0 4.5 2.9 9.2 5.4 9.2 1.4 0 2.1-.9 3.7-.9s2.1.9 3.6.9c2 0 3.7-2.4 4.6-4.9-1.8-.7-3-2.3-3-4.3 0-1.8.9-3.2 2.4-4.1-.9-1.3-2.3-2-3.8-2-1.7 0-2.8 1-3.9 1Z',
    'M15.9 1.4c.2 2.4-1.7 4.4-4 4.4-.2-2.3 1.8-4.3 4-4.4Z',
  ].map((d) => ['path', { d, fill: 'currentColor', stroke: 'none' }]),
};

/** Apple allows black, white or outlined, its mark as high as the text's line, and nothing that is less prominent than other sign-ins. */
export function AppleButton({ onPress }: { onPress(): void }) {
  return (
    <Tap label="通过Apple登录" onPress={onPress} style={styles.box}>
      <Canvas drawing={mark} size={ms(20)} color={Ink.onColor} style={styles.mark} />
      <Text style={styles.label}>通过Apple登录</Text>
    </Tap>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(6),
    height: s(52),
    borderRadius: s(26),
    backgroundColor: '#000',
  },
  mark: { marginTop: -ms(3) },
  label: { color: Ink.onColor, fontSize: ms(17), lineHeight: ms(22), fontWeight: '600' },
});
