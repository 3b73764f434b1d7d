import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { StudentRecord } from '@/base/records';
import { Picture } from '@/ui/Picture';
import { Ground, StyleSheet } from '@/ui/theme';

/** How many pictures the app has for pupils without one of their own. */
const DRAWN = 12;

interface AvatarProps {
  student: Partial<Pick<StudentRecord, 'avatar'>> & { usId: number | null };
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** The pupil's picture; without one of their own, always the same of the app's. */
export function Avatar({ student: { usId, avatar }, size, style }: AvatarProps) {
  const path = avatar || `assets/avatar/${1 + ((usId ?? 0) % DRAWN)}.jpg`;
  return (
    <View style={[styles.ground, { width: size, height: size, borderRadius: size / 2 }, style]}>
      <Picture path={path} contentFit="cover" style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: Ground.quiet },
  picture: { width: '100%', height: '100%' },
});
