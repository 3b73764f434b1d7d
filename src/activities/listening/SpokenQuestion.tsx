import { type RefObject, useEffect } from 'react';
import { View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { HeardAnswer } from '@/practice/answering/HeardAnswer';
import { referenceOf } from '@/practice/answering/question';
import { wholeQuestion } from '@/practice/choice';
import type { QuizQuestion } from '@/practice/quiz';
import type { SpokenAnswerResult } from '@/practice/results';
import { useAnswer } from '@/speech/attempt';
import { EvaluateLoading } from '@/speech/EvaluateLoading';
import type { useSafeSoundPlayer } from '@/speech/sound';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import { RecordTap } from './RecordTap';
import { RenderAiResult } from './RenderAiResult';

interface SpokenQuestionProps {
  /** Counted from 1. */
  number: number;
  question: QuizQuestion<string, SpokenAnswerResult>;
  sound: Pick<ReturnType<typeof useSafeSoundPlayer<string>>, 'playing' | 'play' | 'stop'>;
  /** Holds what drops the recording that is under way, whichever question it is for. */
  recording: RefObject<(() => void) | undefined>;
  onAnswer(heard: string): void;
  onRegrade(): void;
}

/** One of many questions that are answered aloud: first with its button to record, then with its grade. */
export function SpokenQuestion({ number, question, sound, recording, ...props }: SpokenQuestionProps) {
  const { element, elementIdx, answer, step } = question;
  const attempt = useAnswer({ silence: sound.stop, onHeard: props.onAnswer });
  const { phase, error, start, stop, cancel } = attempt;
  const isOn = phase === 'recording';
  const isTaken = isOn || phase === 'starting';
  useEffect(() => {
    if (!isTaken) return;
    recording.current = cancel;
    return () => {
      recording.current = undefined;
    };
  }, [isTaken, recording, cancel]);

  function record() {
    if (isOn) stop();
    else if (recording.current && !isTaken) sound.stop();
    else start({});
  }

  const name = `answer ${elementIdx}`;
  const [model] = element.choices?.[0]?.audio ?? [];
  return (
    <View style={styles.question}>
      <Text role="heading" style={[styles.text, !!answer && styles.answered]}>
        {number}. {wholeQuestion(element.content)}
      </Text>
      {!!answer && <HeardAnswer text={answer} />}
      {step ? (
        <RenderAiResult
          question={question}
          reference={referenceOf(element)}
          isPlaying={sound.playing === name}
          onPlay={model ? () => sound.play({ name, url: getFileUrl(model.replace(/^\//, '')) }) : undefined}
          onRegrade={props.onRegrade}
        />
      ) : (
        <>
          <RecordTap number={number} isOn={isOn} onPress={record} />
          <EvaluateLoading isLine phase={phase} error={error} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { ...smallCard, gap: s(12), padding: s(16) },
  text: { ...Type.title, color: Ink.strong },
  answered: { fontWeight: '600' },
});
