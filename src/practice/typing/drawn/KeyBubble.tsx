import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { ms, StyleSheet, s, shadow } from '@/ui/theme';

export interface KeyBubbleHandle {
  /** `x` is where the finger is in the window, `top` counts from the top of the keyboard's container. */
  show(character: string, x: number, top: number): void;
  hide(): void;
}

/** The pressed character, enlarged above the finger. */
export function KeyBubble({ ref }: { ref?: Ref<KeyBubbleHandle> }) {
  const [shown, setShown] = useState<{ character: string; x: number; top: number }>();
  useImperativeHandle(ref, () => ({
    show: (character, x, top) => setShown({ character, x, top }),
    hide: () => setShown(undefined),
  }));
  if (!shown) return null;
  return (
    <View aria-hidden style={[styles.bubble, { left: Math.max(0, shown.x - WIDTH / 2), top: shown.top }]}>
      <Text style={styles.character}>{shown.character}</Text>
    </View>
  );
}

const WIDTH = s(50);

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    zIndex: 1,
    width: WIDTH,
    height: s(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: s(8),
    backgroundColor: '#fff',
    pointerEvents: 'none',
    ...shadow('rgba(0, 0, 0, 0.25)', 0, 2, 8),
  },
  character: { fontSize: ms(26), fontWeight: '600', color: '#000' },
});
