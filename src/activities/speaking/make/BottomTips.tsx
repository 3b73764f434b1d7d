import { useState } from 'react';
import { View } from 'react-native';
import type { useGradedAnswer } from '@/practice/answering';
import { AiTeacher } from '@/practice/frame/AiTeacher';
import { QuestionDom } from '@/practice/frame/QuestionDom';
import { TeacherButton } from '@/practice/frame/resultBar';
import { EvaluateLoading } from '@/speech/EvaluateLoading';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';

interface BottomTipsProps {
  word: string;
  answer: Pick<ReturnType<typeof useGradedAnswer>, 'phase' | 'heard' | 'error' | 'grade'>;
}

/** The line under the card: what to do, whether something was heard, and the way to the AI teacher. */
export function BottomTips({ word, answer }: BottomTipsProps) {
  const [isAsking, setAsking] = useState(false);
  const { phase, heard, error, grade } = answer;
  const unheard = error === 'unheard' ? '没听清楚，请再说一次' : undefined;
  return (
    <View style={styles.place}>
      {phase === 'idle' && <Text style={styles.text}>建议：用不同句型，反复造句三次以上</Text>}
      {heard === undefined && <EvaluateLoading isLine phase={phase} error={error} text={unheard} />}
      {!!grade && <TeacherButton mini onPress={() => setAsking(true)} />}
      {isAsking && (
        <AiTeacher
          ctitle="使用提示单词造句"
          success={(grade?.score ?? 0) >= 90}
          question={word}
          answer={heard ?? ''}
          onClose={() => setAsking(false)}
          questionDom={
            <QuestionDom
              asked={{ 用提示单词造句: word, '回答(User answer)': heard }}
              known={{ 老师改进: grade?.improved, 老师点评: grade?.comment }}
            />
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { height: s(60), alignItems: 'center', justifyContent: 'center' },
  text: { ...Type.label, color: Ink.muted },
});
