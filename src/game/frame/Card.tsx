import { type StyleProp, View, type ViewStyle } from 'react-native';
import { getFileUrl } from '@/base/files';
import { Picture } from '@/ui/Picture';
import { StyleSheet } from '@/ui/theme';
import { cardPath, thumbToMp4 } from '../records';
import { GameCardVideo } from './GameCardVideo';

/** Height of a card against its width. */
export const CARD_SHAPE = 37 / 24;

interface CardProps {
  /** The picture's name; without one the card is an empty frame. */
  image?: string;
  width: number;
  /** Names the pet to a screen reader. */
  label?: string;
  /** The card's film, playing or held at its beginning; without it the card is a picture. */
  film?: 'plays' | 'waits';
  style?: StyleProp<ViewStyle>;
}

/** A pet card. */
export function Card({ image, width, label = '', film, style }: CardProps) {
  const path = image && cardPath(image);
  const size = { width, height: width * CARD_SHAPE, borderRadius: width * 0.075 };
  return (
    <View style={[styles.card, size, !path && styles.empty, style]}>
      {path &&
        (film ? (
          <GameCardVideo
            uri={getFileUrl(thumbToMp4(path))}
            poster={getFileUrl(path)}
            title={label}
            paused={film === 'waits'}
            style={styles.fill}
          />
        ) : (
          <Picture path={path} label={label} contentFit="cover" style={styles.fill} />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  fill: { ...StyleSheet.absoluteFill, backgroundColor: 'transparent' },
  empty: { backgroundColor: 'rgba(0, 0, 0, 0.5)', borderWidth: 1, borderColor: 'rgba(255, 255, 255, 0.1)' },
});
