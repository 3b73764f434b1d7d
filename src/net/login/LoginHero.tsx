import { Pressable, View } from 'react-native';
import { Picture } from '@/ui/Picture';
import { StyleSheet, s } from '@/ui/theme';
import { Logo } from './Logo';

interface LoginHeroProps {
  onLongPressLogo(): void;
  /** The picture's greatest height: it shrinks on low screens. */
  artHeight: number;
}

/** The name of the app above its picture. */
export function LoginHero({ onLongPressLogo, artHeight }: LoginHeroProps) {
  return (
    <View style={styles.hero}>
      <Pressable accessible={false} tabIndex={-1} delayLongPress={400} onLongPress={onLongPressLogo}>
        <Logo width={s(173)} height={s(80)} />
      </Pressable>
      <Picture
        path="assets/login-art.png"
        style={[styles.art, { width: (artHeight * 329) / 258, height: artHeight }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: s(16) },
  art: { maxWidth: '100%', flexShrink: 1 },
});
