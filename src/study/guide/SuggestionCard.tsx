import { Pressable, Text, View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Colors, hexAlpha, ms, Radius, StyleSheet, s, shadow } from '@/ui/theme';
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
      <Pressable role="checkbox" aria-checked={select} onPress={onSelect} style={styles.choice}>
        <IconFont
          name={select ? 'check-circle-fill' : 'check-circle-uncheck'}
          size={ms(24)}
          color={select ? '#3BC97C' : hexAlpha('#3BC97C', 0.25)}
        />
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </Pressable>
      <BookSetting studyPlanData={plan} changeStudyPlanData={onUpdate} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: s(Radius.default),
    borderWidth: 1,
    borderColor: hexAlpha(Colors.light.text, 0.1),
    backgroundColor: '#fff',
    ...shadow('rgba(30, 90, 70, 0.12)', 0, 2, 10),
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
  title: { flex: 1, fontSize: ms(17), lineHeight: ms(24), fontWeight: '600', color: Colors.light.text },
});
