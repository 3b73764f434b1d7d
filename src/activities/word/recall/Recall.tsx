import { View } from 'react-native';
import type { ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { exampleOf, lookUpDefinitions, type WordDefinition } from '@/practice/word/definitions';
import { EachWord } from '@/practice/word/EachWord';
import { withoutMarks } from '@/practice/word/MarkedText';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { GapSentence } from './GapSentence';
import { RecallPage } from './RecallPage';

/** The "recall" action: a picture and a sentence, whose missing word the pupil says. */
export const Recall = (props: ActivityProps) => (
  <EachWord {...props} title="看图说词" definitions={lookUpDefinitions(true)} page={WordRecall} />
);

function WordRecall(props: ElementProps<WordDefinition>) {
  const { en, zh } = exampleOf(props.definition);
  const translation = withoutMarks(zh).trim();
  return (
    <RecallPage
      {...props}
      headerLeft="根据图片和句意，说出合适的词汇"
      variant={2}
      tip={props.definition.unitMeaning}
      prompt={(score) => (
        <View style={styles.example}>
          {!!en && <GapSentence text={en} score={score} />}
          {!!translation && <Text style={styles.translation}>{translation}</Text>}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  example: { alignItems: 'center', gap: s(12) },
  translation: { ...Type.heading, textAlign: 'center', color: Ink.soft },
});
