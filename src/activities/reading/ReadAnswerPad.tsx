import { useContext, useEffect } from 'react';
import { ScrollView } from 'react-native';
import type { ActivityProps } from '@/practice/activity/props';
import { useVisitView } from '@/practice/activity/useVisit';
import {
  AnsweredQuestion,
  AnswerResult,
  answerRules,
  answerTo,
  askedTask,
  useGradedAnswer,
} from '@/practice/answering';
import { FooterWithBar } from '@/practice/frame/FooterWithBar';
import { MyButton } from '@/practice/frame/MyButton';
import { useEndInSight } from '@/ui/inSight';
import { StyleSheet, s } from '@/ui/theme';
import { type PadQuestionProps, PassagePad, useHeaderCups } from './PassagePad';
import { ReadingContext } from './Reading';

/** On tablets: a passage beside questions about it, which are answered aloud. */
export const ReadAnswerPad = (props: ActivityProps) => (
  <PassagePad {...props} task="根据短文，完成回答" reason="answer" question={ReadAnswerRightPanel} />
);

function ReadAnswerRightPanel({ setCups, ...props }: PadQuestionProps) {
  const { visit, content, element } = props;
  const { shown } = useVisitView(visit);
  const reading = useContext(ReadingContext);
  const answer = useGradedAnswer(props, {
    ...answerTo(element, content),
    rules: answerRules['read&answer'],
    silence: reading.silence,
    times: () => ({ listenTime: reading.share(shown.length).listenTime }),
  });
  const { bar, phase, cups, grade } = answer;
  const end = useEndInSight(!!(answer.heard || answer.error));
  useHeaderCups(setCups, cups);
  useEffect(() => {
    reading.isRecording.set(bar.show);
    return () => reading.isRecording.set(false);
  }, [reading, bar.show]);
  return (
    <>
      <ScrollView {...end} style={styles.fill} contentContainerStyle={styles.question}>
        <AnsweredQuestion element={element} answer={answer} button="“提交”" />
      </ScrollView>
      <AnswerResult
        visit={visit}
        answer={answer}
        task={askedTask(element, content, grade)}
        size="mini"
        panelHeightRatio={0.92}
      />
      <FooterWithBar
        nativeLandscape
        bar={bar}
        onClickLeft={visit.previous}
        showRight={!!grade}
        onClickRight={answer.next}
      >
        <MyButton
          className="green"
          value="提交"
          disable={bar.show || phase === 'grading'}
          onClick={answer.say}
        />
      </FooterWithBar>
    </>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, question: { padding: s(16) } });
