import { View } from 'react-native';
import type { ElementChoice } from '@/base/records';
import { Text } from '@/ui/Text';
import { Ground, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { Choices, type ChoicesProps } from './Choices';
import { optionTexts } from './choice';

interface ChoiceQuestionProps extends Omit<ChoicesProps, 'options'> {
  /** Counted from 1. */
  number: number;
  text: string;
  /** Under the question, for a pupil who didn't understand it. */
  zh?: string;
  choice?: ElementChoice;
  /** Shown once the answer is known. */
  explain?: string;
}

/** A question with its options. */
export function ChoiceQuestion({ number, text, zh, choice, explain, ...choices }: ChoiceQuestionProps) {
  return (
    <View style={styles.question}>
      <View style={styles.head}>
        {!!text && (
          <Text role="heading" style={styles.text}>
            {number}. {text}
          </Text>
        )}
        {!!zh && <Text style={styles.zh}>{zh}</Text>}
      </View>
      <Choices options={optionTexts(choice)} {...choices} />
      {!!choices.right && !!explain && (
        <View style={styles.explain}>
          <Text style={styles.label}>解析：</Text>
          <Text style={styles.why}>{explain}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: s(14) },
  head: { gap: s(4) },
  text: { ...Type.title, fontWeight: '600', color: Ink.strong },
  zh: { ...Type.body, color: Ink.muted },
  explain: { gap: s(4), padding: s(14), borderRadius: s(Radius.default), backgroundColor: Ground.purple },
  label: { ...Type.label, fontWeight: '600', color: Ink.soft },
  why: { ...Type.body, color: Ink.soft },
});
