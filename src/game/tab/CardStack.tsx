import { View } from 'react-native';
import { BOUNCE, Moving } from '@/ui/Moving';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { CARD_SHAPE, Card } from '../frame/Card';
import { giftLine, type PetCardGroup } from './groups';

/** The cards behind the first one. */
const BEHIND = [
  { drop: 8, size: 0.9, opacity: 0.3 },
  { drop: 4, size: 0.95, opacity: 0.6 },
];

/** A pet's equal cards in a pile, the first one alive. It rises when the pet is chosen. */
export function CardStack({ group, width }: { group?: PetCardGroup; width: number }) {
  const image = group?.partner?.image;
  return (
    <Moving
      frames={[{ scale: 0.9 }, {}]}
      time={350}
      easing={BOUNCE}
      style={[styles.pile, { height: width * CARD_SHAPE + s(8) }]}
    >
      {group &&
        BEHIND.slice(BEHIND.length + 1 - Math.min(group.count, 3)).map(({ drop, size: scaleX, opacity }) => (
          <Card
            key={drop}
            image={image}
            width={width}
            style={[styles.behind, { top: s(drop), opacity, transform: [{ scaleX }] }]}
          />
        ))}
      <Card
        image={image}
        width={width}
        film="plays"
        label={group?.pet?.card_name}
        style={image ? styles.front : null}
      />
      {!!group?.give && (
        <View style={[styles.gift, { width }]}>
          <Text style={styles.giftText}>
            {/* Small cards have room for two short lines. */}
            {width < s(140) ? giftLine(group).replace('，', '，\n') : giftLine(group)}
          </Text>
        </View>
      )}
    </Moving>
  );
}

const styles = StyleSheet.create({
  pile: { alignItems: 'center' },
  behind: { position: 'absolute' },
  front: { boxShadow: '0 0 36px rgba(255, 206, 122, 0.4)' },
  gift: {
    position: 'absolute',
    top: '38%',
    paddingVertical: s(8),
    backgroundColor: 'rgba(29, 27, 64, 0.82)',
  },
  giftText: { ...Type.label, fontWeight: '600', textAlign: 'center', color: Ink.onColor },
});
