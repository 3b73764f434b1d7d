import { Text, View } from 'react-native';
import { ms, StyleSheet } from '@/ui/theme';
import { starsOf } from './figures';

const FIVE = '★★★★★';

/** Letters in place of drawings: a page holds dozens of them. */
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
  stars: { fontSize: ms(12), lineHeight: ms(17) },
  empty: { color: '#D9D9D9' },
  full: { position: 'absolute', top: 0, bottom: 0, left: 0, overflow: 'hidden' },
  // Wider than the stars, so that the edge cuts them and breaks no line.
  gold: { width: ms(80), color: '#F2C94C' },
});
