import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { ms, StyleSheet, Type } from '@/ui/theme';
import { starsOf } from './figures';

const FIVE = '★★★★★';

/** Five stars for a score. They are letters, since a page holds dozens and drawings would slow it down. */
export function Stars({ score }: { score?: number }) {
  const full = starsOf(score).reduce((sum, star) => sum + star, 0);
  return (
    <View aria-hidden>
      <Text style={[styles.stars, styles.empty]}>{FIVE}</Text>
      <View style={[styles.full, { width: `${full * 20}%` }]}>
        <Text style={[styles.stars, styles.gold]}>{FIVE}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stars: { ...Type.tiny },
  empty: { color: '#D9D9D9' },
  full: { position: 'absolute', top: 0, bottom: 0, left: 0, overflow: 'hidden' },
  // The text is wider than the stars, so that the box's edge cuts it and no line breaks.
  gold: { width: ms(80), color: '#F2C94C' },
});
