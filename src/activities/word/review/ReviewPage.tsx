import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isTablet } from '@/base/device';
import type { ElementProps } from '@/practice/activity/EachElement';
import { useLargeText } from '@/practice/frame/useLargeText';
import { SpokenPrompt } from '@/practice/speaking/SpokenPrompt';
import { pronunciationOf, type WordDefinition } from '@/practice/word/definitions';
import { MarkedText, withoutMarks } from '@/practice/word/MarkedText';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { useTurnedTablet } from '@/ui/useTurnedTablet';
import { SpokenWordPage } from '../parts/SpokenWordPage';
import { useReview } from './useReview';

interface ReviewPageProps extends ElementProps<WordDefinition> {
  badge(score: number): ReactNode;
  /** The colour of the word in its sentence. The score is undefined before the sentence was read. */
  markColor(score?: number): string;
  /** More about the word, once its sentence was said. */
  children?: ReactNode;
}

/** A sentence around a word: hear it, read it aloud. */
export function ReviewPage({ badge, markColor, children, ...props }: ReviewPageProps) {
  const { visit, definition } = props;
  const { spoken, example, isSaid, goOn } = useReview(props);
  const { grade } = spoken;
  const { us } = pronunciationOf(definition);
  const large = useLargeText();

  return (
    <SpokenWordPage
      visit={visit}
      spoken={spoken}
      definition={definition}
      title="句子朗读"
      headerLeft="大声跟读句子，在句子中记忆单词"
      variant={2}
      hasCard
      badge={grade && badge(grade.score)}
      canHear={!!example.exampleAudio}
      canSkip={!isSaid}
      onNext={grade?.score ? goOn : undefined}
    >
      <View style={[styles.texts, useTurnedTablet() && styles.turned]}>
        <MarkedText
          text={example.en || definition.word}
          style={[styles.sentence, large(24)]}
          markStyle={{ color: markColor(grade?.score) }}
        />
        {isSaid ? (
          <Text style={styles.chinese}>{withoutMarks(example.zh)}</Text>
        ) : (
          !!us && <Text style={styles.phonetics}>/{us}/</Text>
        )}
        <View style={styles.state}>{!grade && <SpokenPrompt {...spoken} />}</View>
        {isSaid && children}
      </View>
    </SpokenWordPage>
  );
}

const styles = StyleSheet.create({
  texts: { paddingHorizontal: isTablet ? '5%' : s(20), paddingTop: s(32), gap: s(10) },
  turned: { width: '80%', alignSelf: 'center', paddingHorizontal: 0 },
  sentence: { fontWeight: '600', textAlign: 'center', color: Ink.strong },
  chinese: { ...Type.lead, textAlign: 'center', color: Ink.soft },
  phonetics: { ...Type.title, textAlign: 'center', color: Ink.soft },
  state: { alignItems: 'center', paddingTop: s(10) },
});
