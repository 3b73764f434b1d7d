import { ScrollView, View } from 'react-native';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { Card } from '../frame/Card';
import type { PetCardGroup } from './groups';

interface GroupStripProps {
  tabs: string[];
  tabIndex: number;
  groups: PetCardGroup[];
  shown?: PetCardGroup;
  /** In rows, where there is room for them. */
  wraps: boolean;
  onTab(tab: number): void;
  onGroup(group: number): void;
}

/** All pets of the pupil, by level. */
export function GroupStrip({ tabs, tabIndex, groups, shown, wraps, onTab, onGroup }: GroupStripProps) {
  const items = groups.map((group, at) => (
    <Pet
      key={`${group.id}_${group.lv}`}
      group={group}
      isShown={group === shown}
      onPress={() => onGroup(at)}
    />
  ));
  return (
    <View style={styles.strip}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map((label, tab) => (
          <Tap
            key={tab}
            role="tab"
            label={label}
            aria-selected={tab === tabIndex}
            onPress={() => onTab(tab)}
            style={[styles.tab, tab === tabIndex && styles.chosenTab]}
          >
            <Text style={[styles.tabText, tab === tabIndex && styles.chosenText]}>{label}</Text>
          </Tap>
        ))}
      </View>
      {wraps ? (
        <ScrollView style={styles.shelf} contentContainerStyle={styles.rows}>
          {items.length ? items : <Pet />}
        </ScrollView>
      ) : (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {items.length ? items : <Pet />}
        </ScrollView>
      )}
    </View>
  );
}

/** Without a group it holds the place. */
function Pet({
  group,
  isShown = false,
  onPress,
}: {
  group?: PetCardGroup;
  isShown?: boolean;
  onPress?(): void;
}) {
  return (
    <Tap
      label={group?.pet ? `${group.pet.card_name}，${group.level}，${group.count}张` : '宠物卡'}
      disabled={!group}
      aria-current={isShown}
      onPress={onPress}
      style={[styles.pet, isShown && styles.chosenPet]}
    >
      <Card image={group?.partner?.image} width={s(68)} style={!isShown && styles.faint} />
      {group && (
        <View style={styles.badge}>
          <Text style={styles.count}>{group.count}</Text>
        </View>
      )}
    </Tap>
  );
}

const { goldGrad, goldText } = Colors.dark;

const styles = StyleSheet.create({
  strip: { flexShrink: 1, gap: s(8) },
  tabs: { flexDirection: 'row', justifyContent: 'center', gap: s(20), paddingHorizontal: s(16) },
  tab: { paddingVertical: s(6), borderBottomWidth: s(2), borderColor: 'transparent' },
  chosenTab: { borderColor: Ink.onColor },
  tabText: { ...Type.label, color: 'rgba(255, 255, 255, 0.6)' },
  chosenText: { fontWeight: '600', color: Ink.onColor },
  row: { flexGrow: 1, justifyContent: 'center', gap: s(4), paddingHorizontal: s(12) },
  shelf: { flexGrow: 0 },
  rows: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: s(4) },
  pet: { padding: s(5), borderRadius: s(12), borderWidth: s(1.5), borderColor: 'transparent' },
  chosenPet: { borderColor: goldGrad, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  faint: { opacity: 0.75 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: s(20),
    height: s(20),
    borderRadius: s(10),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: goldGrad,
  },
  count: { ...Type.tiny, fontWeight: '700', color: goldText },
});
