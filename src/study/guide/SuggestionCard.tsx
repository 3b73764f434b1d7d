import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, hexAlpha, Ink, ms, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import { BookSetting } from './BookSetting';
import type { SuggestedPlan } from './suggestions';

interface SuggestionCardProps {
  plan: SuggestedPlan;
  onSelect(): void;
  onUpdate(changes: Partial<SuggestedPlan>): void;
}

/** A suggested plan: taken or left by a tap, with a book that can be exchanged. */
export function SuggestionCard({ plan, onSelect, onUpdate }: SuggestionCardProps) {
  const { title, select } = plan;
  return (
    <View style={[styles.card, select && styles.selected]}>
      <Tap role="checkbox" aria-checked={select} label={title} onPress={onSelect} style={styles.choice}>
        <IconFont
          name={select ? 'check-circle-fill' : 'check-circle-uncheck'}
          size={ms(24)}
          color={select ? Ink.tint : hexAlpha(Ink.tint, 0.25)}
        />
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </Tap>
      <BookSetting studyPlanData={plan} changeStudyPlanData={onUpdate} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...smallCard,
    borderWidth: 1,
    borderColor: Ink.line,
  },
  selected: { borderColor: hexAlpha(Colors.light.tint, 0.4) },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(10),
    paddingHorizontal: s(16),
    paddingTop: s(16),
    paddingBottom: s(12),
  },
  title: { ...Type.lead, flex: 1, fontWeight: '600', color: Ink.strong },
});
