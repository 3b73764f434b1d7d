import { type LayoutRectangle, Text, View } from 'react-native';
import { isTablet } from '@/base/device';
import { router } from '@/base/router';
import { ensureAiConsent } from '@/ui/aiConsent';
import { Moving } from '@/ui/Moving';
import { Colors, ms, StyleSheet, s } from '@/ui/theme';
import { Burst } from '../frame/Burst';
import { CARD_SHAPE, Card } from '../frame/Card';
import { GameButton } from '../frame/GameButton';
import { chatCard, type PetCardDefinition } from '../records';
import type { Drawn } from './CardPull';

const WIDTH = s(isTablet ? 190 : 150);

interface ResultFrameProps {
  drawn?: Drawn;
  onLayout(place: LayoutRectangle): void;
}

/** Where the drawn card lands, and turns over. */
export const ResultFrame = ({ drawn, onLayout }: ResultFrameProps) => (
  <View
    onLayout={({ nativeEvent }) => onLayout(nativeEvent.layout)}
    style={[styles.frame, drawn ? null : styles.empty]}
  >
    {drawn && <Burst size={s(420)} isOn={drawn.isShown} />}
    {drawn ? <Turning {...drawn} /> : <Text style={styles.unknown}>?</Text>}
  </View>
);

/** The film loads while its card flies; then the card turns over. */
const Turning = ({ pet, isShown }: Drawn) => (
  <>
    <Moving
      frames={[{ scaleX: 0, opacity: 0 }, { scaleX: 0, scale: 1.09 }, { scale: 1.18 }]}
      time={440}
      isOn={isShown}
      style={styles.face}
    >
      <Card image={pet.images[0]} width={WIDTH} film={isShown ? 'plays' : 'waits'} label={pet.card_name} />
    </Moving>
    {isShown && (
      <Moving frames={[{}, { scaleX: 0, scale: 1.09 }]} time={220} style={styles.face}>
        <Card image="hero_back.webp" width={WIDTH} />
      </Moving>
    )}
  </>
);

/** What a pupil can do with a new pet. */
export function DrawnButtons({ pet, onPullNext }: { pet: PetCardDefinition; onPullNext(): void }) {
  async function talk() {
    if (pet.card_name && (await ensureAiConsent())) router.navigate('/game/chat', { card: chatCard(pet, 1) });
  }
  return (
    <View style={styles.buttons}>
      <GameButton plain size="medium" type="default" text="继续抽卡" onPress={onPullNext} />
      <GameButton plain size="medium" text="开始对话" onPress={() => void talk()} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: WIDTH,
    height: WIDTH * CARD_SHAPE,
    borderRadius: WIDTH * 0.075,
    alignItems: 'center',
    justifyContent: 'center',
  },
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
