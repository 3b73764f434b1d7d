import { ScrollView, useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { router } from '@/base/router';
import { StyleSheet, s } from '@/ui/theme';
import { CARD_SHAPE } from '../frame/Card';
import { GameButton } from '../frame/GameButton';
import { GroupStrip } from './GroupStrip';
import { filterList, type PetCardGroup, tabLabels } from './groups';
import type { Pets } from './PetTab';
import { SelectedPet } from './SelectedPet';

interface Selected {
  /** 0 all cards, 1 to 3 one level. */
  tabIndex: number;
  /** The group in the strip. */
  cardIndex: number;
}

interface MainProps extends Pets, Selected {
  select(selected: Selected): void;
  onBreed(group: PetCardGroup): void;
  onShareCard(group: PetCardGroup): void;
  cancelShare(group: PetCardGroup): void;
}

/** Pixels of the bars above and below. */
const BARS = 106;
/** What else stands around the large card, in design units. */
const AROUND = { upright: 365, wide: 180 };
const CARD = { least: 96, most: isTablet ? 230 : 186 };

/** The pupil's collection: one pet large, all in a strip under it, and the ways to more. */
export function Main({ cardData, cardList, cardPrice, tabIndex, cardIndex, select, ...on }: MainProps) {
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  const groups = filterList(cardList, cardData, tabIndex);
  const shown = groups[cardIndex] ?? groups[0];
  const room = (height - BARS - s(isWide ? AROUND.wide : AROUND.upright)) / CARD_SHAPE;
  function onTab(tab: number) {
    const { length } = filterList(cardList, cardData, tab);
    select({ tabIndex: tab, cardIndex: cardIndex < length ? cardIndex : 0 });
  }
  const content = (
    <>
      <SelectedPet
        group={shown}
        width={Math.min(Math.max(room, s(CARD.least)), s(CARD.most))}
        onBreed={on.onBreed}
        onShareCard={on.onShareCard}
        cancelShare={on.cancelShare}
      />
      <View style={[styles.collection, isWide && styles.half]}>
        <GroupStrip
          tabs={tabLabels(cardList)}
          tabIndex={tabIndex}
          groups={groups}
          shown={shown}
          wraps={isWide}
          onTab={onTab}
          onGroup={(group) => select({ tabIndex, cardIndex: group })}
        />
        <View style={styles.foot}>
          <GameButton
            plain
            size="large"
            text="领取宠物"
            after={`预计消耗${cardPrice}奖杯`}
            onPress={() => router.navigate('/game/pull')}
            style={styles.more}
          />
          <GameButton
            plain
            size="large"
            type="purple"
            text="组队学习"
            after="加倍获得奖杯"
            onPress={() => router.navigate('/game/group')}
            style={styles.more}
          />
        </View>
      </View>
    </>
  );
  // Beside the pet only the collection scrolls.
  if (isWide) return <View style={styles.wide}>{content}</View>;
  return <ScrollView contentContainerStyle={styles.panel}>{content}</ScrollView>;
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1, justifyContent: 'space-between', gap: s(12), paddingBottom: s(16) },
  wide: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(24),
    paddingHorizontal: s(24),
    paddingBottom: s(16),
  },
  collection: { gap: s(16) },
  half: { flexShrink: 1, width: '50%', maxHeight: '100%' },
  foot: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: s(12),
    paddingHorizontal: s(16),
  },
  more: { flex: 1, maxWidth: s(240), backgroundColor: 'rgba(0, 0, 0, 0.35)' },
});
