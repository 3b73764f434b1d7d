import { View, type ViewStyle } from 'react-native';
import { isTablet } from '@/base/device';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ground, Ink, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import { type Attempt, tileDisplayChar } from './attempt';

interface LetterTilesProps {
  attempt: Attempt;
  onChoose(position: number): void;
  /** How the page changes the look of each tile and of the grid. */
  tileStyle?: ViewStyle;
  gridStyle?: ViewStyle;
}

/** The letters of the word in another order. A used one leaves its place empty. */
export function LetterTiles({ attempt, onChoose, tileStyle, gridStyle }: LetterTilesProps) {
  const { tiles, correct, tileDraft } = attempt;
  return (
    <View style={[styles.grid, gridStyle]}>
      {tiles.map(({ char, used }, position) => {
        const isOff = used || correct === true || tileDraft;
        return (
          <Tap
            key={position}
            label={`字母 ${tileDisplayChar(char)}`}
            disabled={isOff}
            aria-disabled={isOff}
            onPress={() => onChoose(position)}
            style={[styles.tile, tileStyle, used && styles.used]}
          >
            <Text style={styles.letter}>{used ? '' : tileDisplayChar(char)}</Text>
          </Tap>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: s(7) },
  tile: {
    ...smallCard,
    width: isTablet ? s(48) : '12%',
    height: s(isTablet ? 48 : 50),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Ink.line,
    borderRadius: s(10),
  },
  used: { opacity: 0.3, backgroundColor: Ground.quiet, boxShadow: 'none' },
  letter: { ...Type.heading, fontWeight: '600', color: Ink.strong },
});
