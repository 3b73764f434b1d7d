import { View } from 'react-native';
import { Portrait } from '@/net/student/Avatar';
import { IconFont } from '@/ui/IconFont';
import { Spinner } from '@/ui/Spinner';
import { Tap } from '@/ui/Tap';
import { Ground, Ink, ms, StyleSheet, s } from '@/ui/theme';

interface AvatarButtonProps {
  path?: string;
  version: number;
  isUploading: boolean;
  onPress(): void;
}

/** The pupil's picture, to be replaced by another. */
export const AvatarButton = ({ path, version, isUploading, onPress }: AvatarButtonProps) => (
  <Tap label="更换头像" disabled={isUploading} onPress={onPress} style={styles.button}>
    <Portrait path={path} version={version} size={SIZE} />
    {isUploading ? (
      <View role="status" aria-label="正在上传头像" style={styles.veil}>
        <Spinner size="small" color={Ink.onColor} />
      </View>
    ) : (
      <View style={styles.sign}>
        <IconFont name="paizhao" size={ms(14)} color={Ink.onColor} />
      </View>
    )}
  </Tap>
);

const SIZE = s(80);

const styles = StyleSheet.create({
  button: { alignSelf: 'center', marginVertical: s(20) },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  sign: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: ms(26),
    height: ms(26),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: Ground.page,
    borderRadius: ms(13),
    backgroundColor: Ink.tint,
  },
});
