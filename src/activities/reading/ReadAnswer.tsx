import { useContext } from 'react';
import { ScrollView } from 'react-native';
import { ActivityPage } from '@/practice/activity/ActivityPage';
import type { ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { useVisitView } from '@/practice/activity/useVisit';
import { AnsweredQuestion, AnswerResult, useGradedAnswer } from '@/practice/answering';
import { MyButton } from '@/practice/frame/MyButton';
import { resolveRecordingSoundSource, useSafeSoundPlayer } from '@/speech/sound';
import { column, StyleSheet, s } from '@/ui/theme';
import { AfterPassage } from './AfterPassage';
import { answerRules } from './answerRules';
import { PassageTips } from './PassageTips';
import { ReadingContext } from './Reading';

/** A passage to read, and questions about it to answer aloud. */
export const ReadAnswer = (props: ActivityProps) => <AfterPassage {...props} page={AnswerPage} />;

function AnswerPage(props: ElementProps) {
  const { visit, content, element } = props;
  const { shown } = useVisitView(visit);
  const reading = useContext(ReadingContext);
  const sound = useSafeSoundPlayer();
  const answer = useGradedAnswer(props, {
    ...answerRules,
    silence: sound.stop,
    times: () => reading.share(shown.length),
  });
  const { recording, say } = answer;
  return (
    <ActivityPage
      visit={visit}
      headerLeft={content?.ctitle}
      reason="answer"
      cups={answer.cups}
      bar={answer.bar}
      onNext={answer.next}
      buttons={
        <>
          <PassageTips content={content} />
          <MyButton size="big" name="audio-fill" onClick={say} />
          <MyButton
            name="saying"
            className={sound.playing && 'saying-playAudio'}
            disable={!recording}
            onClick={() => sound.play(resolveRecordingSoundSource(recording))}
          />
        </>
      }
    >
      <ScrollView style={styles.fill} contentContainerStyle={styles.question}>
        <AnsweredQuestion element={element} heard={answer.heard} />
      </ScrollView>
      <AnswerResult visit={visit} content={content} element={element} answer={answer} />
    </ActivityPage>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, question: { ...column, padding: s(20) } });
