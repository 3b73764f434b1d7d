import { View } from 'react-native';
import { router } from '@/base/router';
import { ensureAiConsent } from '@/ui/aiConsent';
import { Text } from '@/ui/Text';
import { Colors, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { GameButton } from '../frame/GameButton';
import { CardStack } from './CardStack';
import { canBreed, type PetCardGroup, stageLine } from './groups';

interface SelectedPetProps {
  /** Absent in a level without cards. */
  group?: PetCardGroup;
  /** The card's width. */
  width: number;
  onBreed(group: PetCardGroup): void;
  onShareCard(group: PetCardGroup): void;
  cancelShare(group: PetCardGroup): void;
}

/** One pet, large, with all that a pupil can do with it. */
export function SelectedPet({ group, width, ...on }: SelectedPetProps) {
  async function talk() {
    const card = group?.partner;
    if (card && (await ensureAiConsent())) router.navigate('/game/chat', { card });
  }
  return (
    <View style={styles.pet}>
      <CardStack key={group && `${group.id}_${group.lv}`} group={group} width={width} />
      <View style={styles.lines}>
        <Text role="heading" style={styles.name}>
          {group?.pet?.card_name || '\u3000'}
        </Text>
        <Text style={styles.stage}>{group ? stageLine(group) : '\u3000'}</Text>
      </View>
      <View style={styles.buttons}>
        {group && (
          <>
            <GameButton
              text="对话"
              iconName="talk"
              type={group.partner ? 'gold' : 'default'}
              disabled={!group.partner}
              onPress={() => void talk()}
            />
            {group.lv < 3 && (
              <GameButton
                text="培育"
                iconName="xiangsicizu"
                type={canBreed(group) ? 'gold' : 'default'}
                disabled={!canBreed(group)}
                onPress={() => on.onBreed(group)}
              />
            )}
            {group.give ? (
              <GameButton text="取消赠送" type="purple" onPress={() => on.cancelShare(group)} />
            ) : (
              <GameButton
                text="送朋友"
                iconName="foot-share"
                type="purple"
                onPress={() => on.onShareCard(group)}
              />
            )}
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pet: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: s(12) },
  lines: { alignItems: 'center', gap: s(2), paddingHorizontal: s(16) },
  name: { ...Type.heading, fontWeight: '600', color: Colors.dark.gold },
  stage: { ...Type.note, textAlign: 'center', color: Ink.onColor, opacity: 0.7 },
  // In a third of a tablet's screen three of them have no room side by side.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: s(12), minHeight: s(36) },
});
