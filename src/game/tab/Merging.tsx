import { Moving } from '@/ui/Moving';
import { StyleSheet, s } from '@/ui/theme';
import { CARD_SHAPE, Card } from '../frame/Card';

const WIDTH = s(120);
/** How much the cards grow: up to the size of the egg's card. */
const GROWN = 200 / 120;
/** The middle one lies in front. */
const PLACES = [
  { x: s(-100), y: s(10), turn: -8 },
  { x: s(100), y: s(10), turn: 8 },
  { x: 0, y: 0, turn: 0 },
];

/** Three cards that slide into one and fade to white. */
export const Merging = ({ image, isMerging }: { image?: string; isMerging: boolean }) =>
  PLACES.map((place) => (
    <Moving
      key={place.x}
      frames={[place, { scale: GROWN }]}
      time={500}
      easing={[0.4, 0, 0.6, 1]}
      isOn={isMerging}
      style={styles.card}
    >
      <Card image={image} width={WIDTH} />
      <Moving frames={[{ opacity: 0 }, { opacity: 0.6 }]} time={500} isOn={isMerging} style={styles.veil} />
    </Moving>
  ));

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    width: WIDTH,
    height: WIDTH * CARD_SHAPE,
    borderRadius: WIDTH * 0.075,
    backgroundColor: '#fff',
    boxShadow: '0 6px 18px rgba(0, 0, 0, 0.45)',
  },
  veil: { ...StyleSheet.absoluteFill, borderRadius: WIDTH * 0.075, backgroundColor: '#fff' },
});
