import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { hexAlpha, StyleSheet, s, Type } from '@/ui/theme';
import { verdictOf } from './verdicts';

interface PhonemeTabsProps {
  tabs: { name: string; score: number }[];
  selected: number;
  onSelect(index: number): void;
}

const WIDTH = 52;
const GAP = 8;

/** The phonemes of a page in a row, each in the colour of its score. */
export function PhonemeTabs({ tabs, selected, onSelect }: PhonemeTabsProps) {
  const row = useRef<ScrollViewInstance>(null);
  useEffect(() => {
    // The one before it stays in view: there is a way back, too.
    row.current?.scrollTo({ x: s((selected - 1) * (WIDTH + GAP)) });
  }, [selected]);
  return (
    <View>
      <ScrollView
        ref={row}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {tabs.map(({ name, score }, i) => {
          const verdict = verdictOf(score);
          const color = verdict?.ink ?? '#333';
          const isSelected = i === selected;
          return (
            <Tap
              key={i}
              role="tab"
              label={name}
              details={[verdict?.text]}
              aria-selected={isSelected}
              onPress={() => onSelect(i)}
              style={[styles.tab, isSelected && { backgroundColor: hexAlpha(color, 0.2) as string }]}
            >
              <Text style={[styles.name, { color }]}>{name}</Text>
            </Tap>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: s(GAP),
    paddingHorizontal: s(16),
    paddingVertical: s(6),
  },
  tab: {
    width: s(WIDTH),
    height: s(38),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: s(19),
  },
  name: { ...Type.title, fontWeight: '600' },
});
