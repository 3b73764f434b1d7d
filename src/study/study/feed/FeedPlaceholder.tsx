import { View } from 'react-native';
import { card, Ground, Radius, StyleSheet, s } from '@/ui/theme';

/** The shape of a lesson, until the first ones arrive. */
export function FeedPlaceholder() {
  return (
    <View role="progressbar" aria-label="加载中" style={styles.fill}>
      <View style={styles.card}>
        <View style={[styles.bone, styles.title]} />
        {[0, 1, 2, 3].map((tile) => (
          <View key={tile} style={[styles.bone, styles.tile]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  card: {
    ...card,
    gap: s(12),
    margin: s(16),
    marginTop: s(4),
    padding: s(16),
  },
  bone: { borderRadius: s(Radius.default), backgroundColor: Ground.quiet },
  title: { alignSelf: 'center', width: '50%', height: s(24) },
  tile: { height: s(68) },
});
