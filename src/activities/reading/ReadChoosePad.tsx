import { ScrollView } from 'react-native';
import type { ActivityProps } from '@/practice/activity/props';
import { ChoiceQuestion } from '@/practice/choice';
import { MyButton } from '@/practice/frame/MyButton';
import { PracticeFooter } from '@/practice/frame/PracticeFooter';
import { StyleSheet, s } from '@/ui/theme';
import { type PadQuestionProps, PassagePad, useHeaderCups } from './PassagePad';
import { useReadChoice } from './useReadChoice';

/** On tablets: a passage beside choice questions about it. */
export const ReadChoosePad = (props: ActivityProps) => (
  <PassagePad {...props} task="根据短文，完成选择" reason="read&choose" question={RightPanel} />
);

function RightPanel({ setCups, ...props }: PadQuestionProps) {
  const { visit } = props;
  const { cups, canSubmit, submit, next, question } = useReadChoice(props, () => ({ listenTime: 0 }));
  useHeaderCups(setCups, cups);
  return (
    <>
      <ScrollView style={styles.fill} contentContainerStyle={styles.question}>
        <ChoiceQuestion {...question} />
      </ScrollView>
      <PracticeFooter nativeLandscape onClickLeft={visit.previous} showRight={!!next} onClickRight={next}>
        <MyButton className="green" value="提交" disable={!canSubmit} onClick={submit} />
      </PracticeFooter>
    </>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, question: { padding: s(16) } });
