import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Picture } from '@/ui/Picture';
import { StyleSheet } from '@/ui/theme';
import { cardPath } from '../records';

interface NightProps {
  /** How bright the picture of the pet park shines through the dark. */
  opacity?: number;
  children: ReactNode;
}

/** The dark ground of the game's pages. */
export function Night({ opacity = 0.25, children }: NightProps) {
  const { width, height } = useWindowDimensions();
  return (
    <View style={styles.page}>
      <Picture
        path={cardPath('bg.jpg')}
        contentFit="cover"
        // A wide screen shows only a strip of the picture, and in its middle that would be huge faces.
        contentPosition={width > height ? 'bottom' : 'center'}
        style={[styles.picture, { opacity }]}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  picture: StyleSheet.absoluteFill,
});
