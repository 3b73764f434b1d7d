import type { ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { useLargeText } from '@/practice/frame/useLargeText';
import { lookUpDefinitions, type WordDefinition } from '@/practice/word/definitions';
import { EachWord } from '@/practice/word/EachWord';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet } from '@/ui/theme';
import { RecallPage } from './RecallPage';

/** The "kidRecall" action: a picture and a meaning, to which a young child says the word. */
export const KidRecall = (props: ActivityProps) => (
  <EachWord {...props} title="看图说词" definitions={lookUpDefinitions(true)} page={KidRecallPage} />
);

function KidRecallPage(props: ElementProps<WordDefinition>) {
  const { word, unitMeaning } = props.definition;
  const large = useLargeText();
  return (
    <RecallPage
      {...props}
      headerLeft="根据图片和提示信息，说出合适的词汇"
      variant={1}
      prompt={(score) => (
        <>
          {!!unitMeaning && <Text style={[styles.meaning, large(24)]}>{unitMeaning}</Text>}
          {score !== undefined && <Text style={[styles.word, large(34, word), lookOf(score)]}>{word}</Text>}
        </>
      )}
    />
  );
}

const lookOf = (score: number) => (score >= 85 ? styles.good : score >= 60 ? styles.fair : styles.weak);

const styles = StyleSheet.create({
  meaning: { fontWeight: '600', textAlign: 'center', color: Ink.strong },
  word: { fontWeight: 'bold', textAlign: 'center' },
  good: { color: '#3BC97C' },
  fair: { color: '#FD9700' },
  weak: { color: '#FF8684', textDecorationLine: 'line-through' },
});
