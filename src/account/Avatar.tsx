import { Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { getFileUrl } from '@/base/files';
import type { StudentRecord } from '@/base/records';
import { StyleSheet } from '@/ui/theme';

const DRAWN = 12;

interface AvatarProps {
  student: Partial<Pick<StudentRecord, 'avatar'>> & { usId: number | null };
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** The pupil's picture; without one of their own, always the same of the app's. */
export function Avatar({ student: { usId, avatar }, size, style }: AvatarProps) {
  const uri = getFileUrl(avatar || `assets/avatar/${1 + ((usId ?? 0) % DRAWN)}.jpg`);
  return (
    <View style={[styles.ground, { width: size, height: size, borderRadius: size / 2 }, style]}>
      <Image aria-hidden source={{ uri }} style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: '#e3ebe8' },
  picture: { width: '100%', height: '100%' },
});
