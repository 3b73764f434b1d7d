import { isTablet } from '@/base/device';
import { ms, StyleSheet, s } from '@/ui/theme';
import { Text } from '../Text';
import { Medal } from './Medal';

interface ScoreBadgeProps {
  /** A whole number; absent while it isn't known. */
  score?: number;
  color: string;
}

/** The score of a report, in a wreath. */
export const ScoreBadge = ({ score, color }: ScoreBadgeProps) => (
  <Medal picture="assets/action/score.png" style={styles.badge}>
    {score !== undefined && (
      <Text role="heading" aria-label={`得分 ${score}`} style={[styles.score, { color }]}>
        {score}
      </Text>
    )}
  </Medal>
);

const SIZE = s(isTablet ? 170 : 150);

const styles = StyleSheet.create({
  badge: {
    width: SIZE,
    height: SIZE,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  score: {
    // The wreath's middle lies a little above the picture's.
    marginTop: s(-8),
    fontSize: ms(48),
    lineHeight: ms(58),
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
  },
});
