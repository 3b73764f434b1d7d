/*
 * Lays a pet's pictures out as a small fan in a dialog, above its name and its text. The parent
 * owns both `show` and `data`: closing is only asked for through `setShow`, and without `data` the
 * body stays empty.
 */
import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Colors, column, StyleSheet, s, Type } from '@/ui/theme';
import { CARD_SHAPE, Card } from '../frame/Card';
import { DarkDialog } from '../frame/DarkDialog';
import { GameButton } from '../frame/GameButton';
import type { PetCardDefinition } from '../records';

interface DialogInfoProps {
  /** `lv3` tells whether the pupil owns the grown pet, which is a secret until then. */
  data?: PetCardDefinition & { lv3: boolean };
  show: boolean;
  setShow(show: boolean): void;
}

const WIDTH = s(136);
/**
 * By index in `images`. The first two lean outwards; the third stands upright and higher, and lies
 * over them because it is drawn last.
 */
const PLACES = [
  { left: '6%', top: s(24), turn: '-7.5deg' },
  { right: '6%', top: s(24), turn: '7.5deg' },
  { alignSelf: 'center', top: 0, turn: '0deg' },
] as const;

/** A pet as it grows up. */
export const DialogInfo = ({ data, show, setShow }: DialogInfoProps) => (
  <DarkDialog show={show} setShow={setShow} title={data?.card_name}>
    {data && (
      <View style={styles.pet}>
        <View style={styles.stages}>
          {data.images.map((image, at) => {
            // A picture beyond the third would share the middle place. `turn` is taken out because
            // it belongs in `transform`, not among the style's own properties.
            const { turn, ...place } = PLACES[at] ?? PLACES[2];
            // Only the third picture is held back. Its key stays the real image, so that revealing
            // it doesn't mount the card anew.
            const isSecret = at === 2 && !data.lv3;
            return (
              <Card
                key={image}
                image={isSecret ? 'hero_loading.webp' : image}
                width={WIDTH}
                style={[styles.card, place, { transform: [{ rotate: turn }] }]}
              />
            );
          })}
        </View>
        <Text role="heading" style={styles.name}>
          {data.card_name}
        </Text>
        <Text style={styles.info}>{data.card_info_3}</Text>
        <GameButton plain size="medium" text="确定" onPress={() => setShow(false)} />
      </View>
    )}
  </DarkDialog>
);

const { gold, goldGrad } = Colors.dark;

/**
 * The cards are positioned absolutely and give `stages` no height, so it is reckoned here: one
 * card and s(48), of which s(24) is the drop of the outer two.
 */
const styles = StyleSheet.create({
  pet: { ...column, maxWidth: s(420), alignItems: 'center', gap: s(16) },
  stages: { width: '100%', height: WIDTH * CARD_SHAPE + s(48), marginTop: s(12) },
  card: { position: 'absolute', boxShadow: '0 8px 20px rgba(0, 0, 0, 0.6)' },
  name: { ...Type.display, fontWeight: '700', color: gold },
  info: { ...Type.body, paddingHorizontal: s(32), textAlign: 'center', color: goldGrad },
});
