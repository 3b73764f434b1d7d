import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { appendCacheKey } from '@/base/files';
import { Picture } from '@/ui/Picture';
import { Ground, StyleSheet } from '@/ui/theme';
import type { KnownStudent } from './students';

/** How many pictures the app has for pupils without one of their own. */
const DRAWN = 12;

interface CircleProps {
  size: number;
  style?: StyleProp<ViewStyle>;
}

interface PortraitProps extends CircleProps {
  /** Without one the circle is empty. */
  path?: string | null;
  /** Changes when the picture behind the path may have changed. The old one stays until the new one is there. */
  version?: number;
}

/** A picture in its circle. */
export function Portrait({ path, size, version, style }: PortraitProps) {
  const wanted = path ? appendCacheKey(path, version) : '';
  const [shown, setShown] = useState('');
  return (
    <View style={[styles.ground, { width: size, height: size, borderRadius: size / 2 }, style]}>
      {!!wanted && shown !== wanted && <Picture path={shown} contentFit="cover" style={styles.picture} />}
      <Picture path={wanted} contentFit="cover" onLoad={() => setShown(wanted)} style={styles.picture} />
    </View>
  );
}

/** The pupil's picture; without one of their own, always the same of the app's. */
export const Avatar = ({ student: { usId, avatar }, ...circle }: CircleProps & { student: KnownStudent }) => (
  <Portrait path={avatar || `assets/avatar/${1 + ((usId ?? 0) % DRAWN)}.jpg`} {...circle} />
);

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: Ground.quiet },
  picture: { ...StyleSheet.absoluteFill },
});
