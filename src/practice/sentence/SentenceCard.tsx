import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { linearGradient } from '@/ui/gradient';
import { Ground, hexAlpha, Radius, StyleSheet, s } from '@/ui/theme';
import type { useFavorite } from '../activity/useFavorite';
import { Star } from '../frame/Star';

export interface SentenceCardProps {
  /** The colour of the card's line and, faintly, of its upper part. */
  color: string;
  /** The star that keeps the sentence; absent while the sentence is a secret. */
  favorite?: Pick<ReturnType<typeof useFavorite>, 'isFavorite' | 'toggle'>;
  children: ReactNode;
}

/** The card that a page to read one sentence aloud is about. */
export function SentenceCard({ color, favorite, children }: SentenceCardProps) {
  const { width, height } = useWindowDimensions();
  const look = {
    borderColor: hexAlpha(color, 0.5),
    backgroundImage: linearGradient([hexAlpha(color, 0.14), hexAlpha(color, 0)], 'bottom'),
    minHeight: isTablet ? height * (width > height ? 0.5 : 0.6) : Math.min(s(380), 0.48 * height),
  };
  return (
    <View style={[styles.card, look]}>
      {favorite && (
        <Star book="好句本" isOn={favorite.isFavorite} onPress={favorite.toggle} style={styles.star} />
      )}
      {children}
    </View>
  );
}

/** The width of the card, for what stands over it. */
export const cardColumn = {
  alignSelf: 'center',
  width: isTablet ? '80%' : '100%',
  maxWidth: s(760),
} as const;

/** The star's height with its margins: no sentence runs under it. */
const STAR = s(48);

const styles = StyleSheet.create({
  card: {
    ...cardColumn,
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(16),
    paddingHorizontal: s(20),
    paddingVertical: STAR,
    borderWidth: 1,
    borderRadius: s(Radius.big),
    backgroundColor: Ground.page,
  },
  star: { position: 'absolute', top: s(16), right: s(16) },
});
