import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { hexAlpha, StyleSheet, s } from '@/ui/theme';
import { explainQuestionStyles } from './resultBar';

/** Texts by their titles. What is empty, or the text "null", is left out. */
type TitledTexts = Record<string, string | undefined>;

interface QuestionDomProps {
  asked: TitledTexts;
  /** Under a rule: what is known of the right answer. */
  known?: TitledTexts;
}

/**
 * The question that heads a talk with the AI teacher.
 *
 *     <QuestionDom asked={{ 题目: question, 回答: answer }} known={{ 参考答案: reference }} />
 */
export function QuestionDom({ asked, known = {} }: QuestionDomProps) {
  const below = filled(known);
  return (
    <>
      <Parts parts={filled(asked)} />
      {below.length > 0 && <View style={styles.rule} />}
      <Parts parts={below} />
    </>
  );
}

const filled = (texts: TitledTexts) => Object.entries(texts).filter(([, text]) => text && text !== 'null');

const Parts = ({ parts }: { parts: ReturnType<typeof filled> }) =>
  parts.map(([title, text]) => (
    <View key={title} style={styles.part}>
      <Text style={explainQuestionStyles.cardTitleText}>{title}</Text>
      <Text style={explainQuestionStyles.bodyText}>{text}</Text>
    </View>
  ));

const styles = StyleSheet.create({
  part: { gap: s(4) },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: hexAlpha('#000000', 0.2) },
});
