/*
 * Joins the draw, the balance and the price into one page. A tap in the row goes to `pullCard`,
 * and the phases that follow drive the page: at "paid" the frame prepares the card, at "flying" a
 * card back travels from the row to the frame, and its landing brings "shown" with the name and
 * the buttons. `onPullNext` then frees the row again.
 */
import { useState } from 'react';
import { type LayoutRectangle, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { router } from '@/base/router';
import { useStore } from '@/base/Store';
import { useLoaded } from '@/base/useLoaded';
import { Pending } from '@/ui/Pending';
import { Text } from '@/ui/Text';
import { TextTap } from '@/ui/TextTap';
import { Colors, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { CupCounter } from '../CupCounter';
import { getDrawable, getGameConfig, ownCards } from '../cards';
import { cupRecords } from '../cups';
import { GameButton } from '../frame/GameButton';
import { Night } from '../frame/Night';
import { Title } from '../frame/Title';
import { CardPull } from './CardPull';
import { CardRow } from './CardRow';
import { Flight } from './Flight';
import { DrawnButtons, ResultFrame } from './ResultFrame';

/** Cups for a card: twelve lie face down, and which one is tapped changes nothing but where it flies from. */
export function GamePullPage() {
  const { bottom } = useSafeAreaInsets();
  // Made once for each mounted page. `pull` holds on to this very counter, so a new one at each
  // render would part the balance on show from the one that a draw refreshes.
  const [counter] = useState(() => new CupCounter(cupRecords, 'draw'));
  const [pull] = useState(() => new CardPull({ own: ownCards, counter, toast, getDrawable, getGameConfig }));
  const cups = useStore(counter);
  // Loads more than a number to show: `getPrice` also reads the balance and leaves the price in
  // `pull`, which ignores taps until then.
  const price = useLoaded(pull.getPrice);
  const { slot, drawn } = useStore(pull);
  // Frame and row are both direct children of the scrolled content, as is the flying card, so
  // their measured places share one origin.
  const [frame, setFrame] = useState<LayoutRectangle>();
  const [row, setRow] = useState<LayoutRectangle>();
  const pet = drawn?.phase === 'shown' ? drawn.pet : undefined;
  // Stays true at "shown", so that the gap in the row remains until the next draw.
  const hasFlown = !!drawn && drawn.phase !== 'paid';
  // Looks at the balance only before a draw is paid. With 12 cups and a price of 10, the 2 that
  // are left would otherwise dim the row while the card still flies. Exactly 10 cups are enough.
  const isShort = !drawn && price.answer !== undefined && cups.cupNumber < price.answer;
  return (
    <Night>
      <Title {...cups} />
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: Math.max(bottom, s(20)) }]}>
        <Text role="heading" style={styles.title}>
          {pet?.card_name ?? '抽取一只宠物'}
        </Text>
        <ResultFrame drawn={drawn} onLayout={setFrame} />
        <View style={styles.info}>
          {pet ? (
            <DrawnButtons pet={pet} onPullNext={pull.onPullNext} />
          ) : price.answer === undefined ? (
            <Pending failed={price.failed} onRetry={price.retry} color={Ink.onColor} style={styles.pending} />
          ) : (
            <>
              <Text style={styles.price}>{`本次抽取预计消耗${price.answer}奖杯`}</Text>
              {isShort && <Text style={styles.short}>奖杯不足，通过组队学习，可加倍奖励</Text>}
            </>
          )}
        </View>
        <View style={styles.row} onLayout={({ nativeEvent }) => setRow(nativeEvent.layout)}>
          <View style={isShort && styles.dim}>
            <CardRow chosen={slot} isGone={hasFlown} onPull={pull.pullCard} />
          </View>
          {isShort && (
            <View style={styles.mask}>
              <GameButton
                plain
                size="medium"
                text="前往组队"
                onPress={() => router.navigate('/game/group')}
              />
            </View>
          )}
        </View>
        <TextTap
          label="查看全部卡片"
          color={Colors.dark.goldGrad}
          onPress={() => router.navigate('/game/info')}
          textStyle={styles.link}
        />
        {slot !== undefined && drawn?.phase === 'flying' && (
          <Flight slot={slot} row={row} frame={frame} onLanded={pull.onLanded} />
        )}
      </ScrollView>
    </Night>
  );
}

/**
 * The least height of `info` keeps the row from moving much as texts and buttons take turns there.
 * `mask` fills the row and comes after the cards, so it lies above them.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-evenly', gap: s(12) },
  title: { ...Type.display, fontWeight: '700', color: Colors.dark.gold },
  info: { minHeight: s(56), alignItems: 'center', justifyContent: 'center', gap: s(4) },
  pending: { paddingVertical: 0 },
  price: { ...Type.lead, color: Ink.onColor },
  short: { ...Type.note, color: Colors.dark.gold },
  row: { width: '100%', alignItems: 'center' },
  dim: { opacity: 0.25 },
  /** Takes the cards' touches. */
  mask: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
});
