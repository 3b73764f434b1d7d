import { Image, View } from 'react-native';
import { useStore } from '@/base/Store';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { Ground, Ink, StyleSheet, s, shadow, Type } from '@/ui/theme';
import type { SharePreview } from './SharePreview';

/** Shows above the sheet what is about to be shared. */
export function SharePreviewOverlay({ preview }: { preview: SharePreview }) {
  const { uri, loading } = useStore(preview);
  if (!uri && !loading) return null;
  return (
    <View style={styles.card}>
      {uri ? (
        <Image aria-label="分享图片预览" resizeMode="cover" source={{ uri }} style={styles.picture} />
      ) : (
        <>
          <Spinner />
          <Text style={styles.text}>正在生成预览</Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    // Clear of the sheet, also when that has a second line.
    bottom: s(268),
    alignSelf: 'center',
    width: s(110),
    height: s(160),
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(10),
    borderRadius: s(10),
    backgroundColor: Ground.page,
    ...shadow(),
  },
  picture: { width: '100%', height: '100%', borderRadius: s(10) },
  text: { ...Type.tiny, color: Ink.muted },
});
