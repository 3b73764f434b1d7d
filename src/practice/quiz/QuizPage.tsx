import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { column, StyleSheet, s } from '@/ui/theme';
import { ActivityPage } from '../activity/ActivityPage';
import { VisitNotice } from '../activity/VisitNotice';
import { MyButton } from '../frame/MyButton';
import type { useQuiz } from './useQuiz';

interface QuizPageProps {
  quiz: Omit<ReturnType<typeof useQuiz>, 'questions' | 'answer'>;
  /** The way on, once every question is answered and graded. */
  onNext?(): void;
  /** Before "提交". */
  buttons?: ReactNode;
  size?: 'big' | 'small';
  onSubmit?(): void;
  children: ReactNode;
}

/** The page of questions that are handed in together. */
export function QuizPage({ quiz, onNext, buttons, size = 'small', onSubmit, children }: QuizPageProps) {
  const { visit, status, content, progress, cups, canSubmit, isDone, submit } = quiz;
  if (status !== 'ready') return <VisitNotice visit={visit} />;
  return (
    <ActivityPage
      visit={visit}
      headerLeft={content?.ctitle}
      headerRight={progress}
      cups={cups}
      onNext={isDone ? (onNext ?? visit.nextAction) : undefined}
      footer={{ onClickLeft: visit.previousAction }}
      buttons={
        <>
          {buttons}
          <MyButton
            size={size}
            className="green"
            value="提交"
            disable={!canSubmit}
            onClick={() => {
              onSubmit?.();
              void submit();
            }}
          />
        </>
      }
    >
      <ScrollView style={styles.fill} contentContainerStyle={styles.list}>
        {children}
      </ScrollView>
    </ActivityPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: {
    ...column,
    gap: s(28),
    padding: s(20),
    paddingBottom: s(40),
  },
});
