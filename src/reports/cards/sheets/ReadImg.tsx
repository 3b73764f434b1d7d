import { Picture } from '@/ui/Picture';
import { ReadSheet, type ReadSheetProps } from '@/ui/ReadSheet';
import { Radius, StyleSheet, s } from '@/ui/theme';

/** The picture that a question is about. */
export const ReadImg = ({ src, ...sheet }: ReadSheetProps & { src: string }) => (
  <ReadSheet {...sheet} title="查看图片">
    <Picture path={src} style={styles.picture} />
  </ReadSheet>
);

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 335 / 188.5, borderRadius: s(Radius.default) },
});
