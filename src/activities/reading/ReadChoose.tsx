import { useContext } from 'react';
import { ScrollView } from 'react-native';
import { ActivityPage } from '@/practice/activity/ActivityPage';
import type { ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { useVisitView } from '@/practice/activity/useVisit';
import { ChoiceQuestion } from '@/practice/choice';
import { MyButton } from '@/practice/frame/MyButton';
import { column, StyleSheet, s } from '@/ui/theme';
import { AfterPassage } from './AfterPassage';
import { PassageTips } from './PassageTips';
import { ReadingContext } from './Reading';
import { useReadChoice } from './useReadChoice';

/** A passage to read, and choice questions about it. */
export const ReadChoose = (props: ActivityProps) => <AfterPassage {...props} page={ChoosePage} />;

function ChoosePage(props: ElementProps) {
  const { visit, content } = props;
  const { shown } = useVisitView(visit);
  const reading = useContext(ReadingContext);
  const { cups, canSubmit, submit, next, question } = useReadChoice(props, () => {
    const { studyTime, listenTime } = reading.share(shown.length);
    return { studyTime: studyTime + visit.time.study.seconds, listenTime };
  });
  return (
    <ActivityPage
      visit={visit}
      headerLeft="请先阅读短文，然后选择正确的选项"
      cups={cups}
      onNext={next}
      buttons={
        <>
          <PassageTips content={content} />
          {!next && <MyButton className="green" value="提交" disable={!canSubmit} onClick={submit} />}
        </>
      }
    >
      <ScrollView style={styles.fill} contentContainerStyle={styles.question}>
        <ChoiceQuestion {...question} />
      </ScrollView>
    </ActivityPage>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, question: { ...column, padding: s(20) } });
