import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { BOUNCE, Moving } from '@/ui/Moving';
import { Tap } from '@/ui/Tap';
import { StyleSheet, s } from '@/ui/theme';
import { CARD_SHAPE, Card } from '../frame/Card';
import { fan, type Place } from './fan';

/** The row's width on this screen. */
export function useRowWidth() {
  const { width } = useWindowDimensions();
  return Math.min(width - s(32), s(480));
}

interface CardRowProps {
  /** The slot that the pupil has tapped. */
  chosen?: number;
  /** Whether its card has flown away. */
  isGone: boolean;
  onPull(slot: number): void;
}

/** Twelve cards, face down. */
export function CardRow({ chosen, isGone, onPull }: CardRowProps) {
  const width = useRowWidth();
  const slots = fan(width);
  return (
    <View style={{ width, height: (slots[0]?.width ?? 0) * (CARD_SHAPE + 0.42) }}>
      {slots.map((place, slot) => (
        <Slot
          key={slot}
          {...place}
          slot={slot}
          isGone={isGone && slot === chosen}
          isChosen={slot === chosen}
          onPull={onPull}
        />
      ))}
    </View>
  );
}

interface SlotProps extends Place, Pick<CardRowProps, 'onPull'> {
  slot: number;
  isGone: boolean;
  isChosen: boolean;
}

/** Memoized: to draw all twelve anew would hold up the card that begins to fly. */
const Slot = memo(({ slot, left, drop, turn, width, isGone, isChosen, onPull }: SlotProps) => (
  <Tap
    label={`第${slot + 1}张卡片`}
    onPress={() => onPull(slot)}
    style={[styles.slot, { left, top: drop, transform: [{ rotate: `${turn}deg` }] }, isGone && styles.gone]}
  >
    {/* The chosen card stands out until it flies. */}
    <Moving
      frames={[{}, { y: -s(22) }]}
      time={250}
      easing={BOUNCE}
      isOn={isChosen}
      style={[styles.card, isChosen && styles.lit]}
    >
      <Card image="hero_back.webp" width={width} />
    </Moving>
  </Tap>
));

const styles = StyleSheet.create({
  slot: { position: 'absolute' },
  gone: { opacity: 0 },
  card: { borderRadius: s(4), boxShadow: '-3px 2px 8px rgba(0, 0, 0, 0.35)' },
  lit: { boxShadow: '0 0 18px rgba(255, 206, 122, 0.9)' },
});
