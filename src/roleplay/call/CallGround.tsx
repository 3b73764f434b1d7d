import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isIos, isTablet } from '@/base/device';
import { Picture } from '@/ui/Picture';
import { StyleSheet } from '@/ui/theme';
import { glassDimOverlayStyle } from './glass';

const PICTURE = `assets/action/role_playing/background${isTablet ? 2 : 1}.webp`;

/** What lies behind a call and its ringing: a picture out of focus. */
export function CallGround({ children }: { children?: ReactNode }) {
  return (
    <View style={styles.page}>
      <Picture path={PICTURE} contentFit="cover" blurRadius={isIos ? 16 : 10} style={styles.picture} />
      <View style={[StyleSheet.absoluteFill, glassDimOverlayStyle]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000', overflow: 'hidden' },
  // Blurred edges let the ground shine through.
  picture: { position: 'absolute', top: -24, left: -24, right: -24, bottom: -24 },
});
