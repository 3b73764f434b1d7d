import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useEndInSight } from '@/ui/inSight';
import { column, StyleSheet, s } from '@/ui/theme';
import { ActivityPage, type ActivityPageProps } from '../activity/ActivityPage';
import { AnswerButtons, type AnswerButtonsProps } from './AnswerButtons';
import { AnswerResult, type AnswerResultProps } from './AnswerResult';
import type { useGradedAnswer } from './useGradedAnswer';

interface AnswerPageProps<Definition>
  extends Pick<
      ActivityPageProps<Definition>,
      'visit' | 'headerLeft' | 'headerRight' | 'oldCups' | 'reason' | 'onNext'
    >,
    Pick<AnswerResultProps, 'task' | 'hideScore' | 'remark'>,
    Omit<AnswerButtonsProps, 'answer'> {
  answer: ReturnType<typeof useGradedAnswer>;
  /** Whether the page itself says what becomes of the answer. */
  hidesResult?: boolean;
  children: ReactNode;
}

/** The page of a question that is answered aloud: the question and the answer, its grade, and the buttons. */
export function AnswerPage<Definition>({
  visit,
  answer,
  task,
  hideScore,
  remark,
  hidesResult,
  children,
  ...props
}: AnswerPageProps<Definition>) {
  const { sound, button, size, isBusy, ...page } = props;
  const { heard, error, grade, cups, bar, next } = answer;
  // The result takes a part of the page, and the answer is at its end.
  const end = useEndInSight(!!(heard || error));
  return (
    <ActivityPage
      {...page}
      visit={visit}
      cups={cups}
      bar={bar}
      onNext={page.onNext ?? (grade && next)}
      buttons={<AnswerButtons {...{ answer, sound, button, size, isBusy }} />}
    >
      <ScrollView {...end} style={styles.fill} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      {!hidesResult && <AnswerResult {...{ visit, answer, task, hideScore, remark }} />}
    </ActivityPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { ...column, flexGrow: 1, gap: s(20), padding: s(20) },
});
