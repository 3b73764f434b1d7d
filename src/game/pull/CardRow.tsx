import { useWindowDimensions, View } from 'react-native';
import { BOUNCE, Moving } from '@/ui/Moving';
import { Tap } from '@/ui/Tap';
import { StyleSheet, s } from '@/ui/theme';
import { CARD_SHAPE, Card } from '../frame/Card';
import { fan } from './fan';

/** The row's width on this screen. */
export function useRowWidth() {
  const { width } = useWindowDimensions();
  return Math.min(width - s(32), s(480));
}

interface CardRowProps {
  /** The slot whose card has flown away. */
  taken?: number;
  /** The slot whose card is being paid for. */
  waiting?: number;
  onPull(slot: number): void;
}

/** Twelve cards, face down. */
export function CardRow({ taken, waiting, onPull }: CardRowProps) {
  const width = useRowWidth();
  const cards = fan(width);
  const size = cards[0]?.width ?? 0;
  return (
    <View style={{ width, height: size * (CARD_SHAPE + 0.42) }}>
      {cards.map(({ left, drop, turn }, slot) => (
        <Tap
          key={slot}
          label={`第${slot + 1}张卡片`}
          onPress={() => onPull(slot)}
          style={[
            styles.slot,
            { left, top: drop, transform: [{ rotate: `${turn}deg` }] },
            slot === taken && styles.gone,
          ]}
        >
          {/* The chosen card stands out until it flies. */}
          <Moving
            frames={[{}, { y: -s(22) }]}
            time={250}
            easing={BOUNCE}
            isOn={slot === waiting}
            style={[styles.card, slot === waiting && styles.lit]}
          >
            <Card image="hero_back.webp" width={size} />
          </Moving>
        </Tap>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { position: 'absolute' },
  gone: { opacity: 0 },
  card: { borderRadius: s(4), boxShadow: '-3px 2px 8px rgba(0, 0, 0, 0.35)' },
  lit: { boxShadow: '0 0 18px rgba(255, 206, 122, 0.9)' },
});
