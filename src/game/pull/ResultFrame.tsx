/*
 * Shows the drawn card from payment until it has turned over, and then offers what to do next.
 * `drawn` steers it all: the card is mounted as soon as there is a pet, though still invisible, so
 * that its film can load before the phase becomes "shown". The frame reports its place, where the
 * flying card is to land.
 */
import { type LayoutRectangle, useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { router } from '@/base/router';
import { ensureAiConsent } from '@/ui/aiConsent';
import { Moving } from '@/ui/Moving';
import { Text } from '@/ui/Text';
import { Colors, ms, StyleSheet, s } from '@/ui/theme';
import { Burst } from '../frame/Burst';
import { CARD_SHAPE, Card } from '../frame/Card';
import { GameButton } from '../frame/GameButton';
import { chatCard, type PetCardDefinition } from '../records';
import type { Drawn } from './CardPull';

/** On low screens the card leaves room for the others. */
const widthOn = (screenHeight: number) => Math.min(s(isTablet ? 190 : 150), screenHeight * 0.2);

interface ResultFrameProps {
  /**
   * Absent until a draw is paid, which leaves the dashed frame with its question mark.
   */
  drawn?: Drawn;
  onLayout(place: LayoutRectangle): void;
}

/** Where the drawn card lands, and turns over. */
export function ResultFrame({ drawn, onLayout }: ResultFrameProps) {
  // On a screen 700 high a fifth is 140, which is taken wherever the scaled size is larger.
  const width = widthOn(useWindowDimensions().height);
  // False at both "paid" and "flying": the frame still looks empty then, although the card is
  // already mounted in it.
  const isShown = drawn?.phase === 'shown';
  const size = { width, height: width * CARD_SHAPE, borderRadius: width * 0.075 };
  return (
    <View
      onLayout={({ nativeEvent }) => onLayout(nativeEvent.layout)}
      style={[styles.frame, size, isShown ? null : styles.empty]}
    >
      {!isShown && <Text style={styles.unknown}>?</Text>}
      {drawn && (
        <>
          <Burst size={width * 2.8} isOn={isShown} />
          <Turning pet={drawn.pet} isShown={isShown} width={width} />
        </>
      )}
    </View>
  );
}

/**
 * The back takes 220 ms, half of the face's 440, and ends at the values of the face's middle
 * frame: `scaleX` 0 and `scale` 1.09. Change these together, or the two no longer look like one
 * turning card.
 */
interface TurningProps extends Pick<Drawn, 'pet'> {
  isShown: boolean;
  width: number;
}

/** The film loads while its card flies; then the card turns over. */
const Turning = ({ pet, isShown, width }: TurningProps) => (
  <>
    <Moving
      frames={[{ scaleX: 0, opacity: 0 }, { scaleX: 0, scale: 1.09 }, { scale: 1.18 }]}
      time={440}
      isOn={isShown}
      style={styles.face}
    >
      <Card image={pet.images[0]} width={width} film={isShown ? 'plays' : 'waits'} label={pet.card_name} />
    </Moving>
    {isShown && (
      <Moving frames={[{}, { scaleX: 0, scale: 1.09 }]} time={220} style={styles.face}>
        <Card image="hero_back.webp" width={width} />
      </Moving>
    )}
  </>
);

/** What a pupil can do with a new pet. */
export function DrawnButtons({ pet, onPullNext }: { pet: PetCardDefinition; onPullNext(): void }) {
  async function talk() {
    // A pet without a name opens no chat, and no consent is asked for it. Otherwise consent comes
    // first; without it the pupil stays on this page.
    if (pet.card_name && (await ensureAiConsent())) router.navigate('/game/chat', { card: chatCard(pet, 1) });
  }
  return (
    <View style={styles.buttons}>
      <GameButton plain size="medium" type="default" text="继续抽卡" onPress={onPullNext} />
      <GameButton plain size="medium" text="开始对话" onPress={() => void talk()} />
    </View>
  );
}

/**
 * `face` puts the front and the back on the same spot, which the turn relies on.
 */
const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
  unknown: { fontSize: ms(64), lineHeight: ms(76), fontWeight: '800', color: Colors.dark.gold, opacity: 0.4 },
  empty: {
    borderWidth: s(1),
    borderStyle: 'dashed',
    borderColor: Colors.dark.goldGrad,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  face: { position: 'absolute', top: 0, left: 0 },
  buttons: { flexDirection: 'row', gap: s(16) },
});
