import { useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { getFileUrl } from '@/base/files';
import type { TextbookElement } from '@/base/records';
import { Text } from '@/ui/Text';
import { Ground, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { MyImage } from '../frame/MyImage';
import { SpokenPrompt } from '../speaking/SpokenPrompt';
import { HeardAnswer } from './HeardAnswer';
import { isLabel, runsOf } from './question';
import type { useGradedAnswer } from './useGradedAnswer';

interface AnsweredQuestionProps {
  element: TextbookElement;
  answer: Pick<ReturnType<typeof useGradedAnswer>, 'phase' | 'heard' | 'error' | 'repeats'>;
  /** The button that records, as the pupil knows it. */
  button?: string;
}

/** A question with its pictures and examples, and under it the pupil's answer. */
export function AnsweredQuestion({ element, answer, button = '话筒' }: AnsweredQuestionProps) {
  const { heard, phase } = answer;
  return (
    <View style={styles.question}>
      {runsOf(element).map((run, i) => {
        if (run.type === 'pic') return <QuestionPicture key={i} path={run.content} />;
        if (run.type !== 'text') return null;
        return (
          <Text key={i} style={isLabel(run) ? styles.label : [styles.text, !!heard && styles.asked]}>
            {run.content}
          </Text>
        );
      })}
      {heard ? (
        <HeardAnswer text={heard} />
      ) : (
        // The bar of the result tells of the waiting.
        phase !== 'waiting' && (
          <SpokenPrompt {...answer} ask={`点击${button}，说出你的回答`} turn="轮到你了，大声说出来" />
        )
      )}
    </View>
  );
}

/** Only the pictures of a question. */
export const QuestionPictures = ({ element }: Pick<AnsweredQuestionProps, 'element'>) =>
  runsOf(element).map(({ type, content }, i) => type === 'pic' && <QuestionPicture key={i} path={content} />);

function QuestionPicture({ path }: { path?: string }) {
  const { width } = useWindowDimensions();
  const size = isTablet && { width: 0.7 * width, height: 0.38 * width };
  return <MyImage src={getFileUrl(path)} {...size} />;
}

const styles = StyleSheet.create({
  question: { alignItems: 'center', gap: s(14) },
  label: {
    ...Type.note,
    paddingHorizontal: s(10),
    paddingVertical: s(2),
    borderRadius: s(Radius.small),
    backgroundColor: Ground.quiet,
    color: Ink.muted,
  },
  text: { ...Type.heading, fontWeight: '600', textAlign: 'center', color: Ink.strong },
  asked: { color: Ink.muted },
});
