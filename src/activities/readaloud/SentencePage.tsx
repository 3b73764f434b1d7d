import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { isTablet } from '@/base/device';
import { ActivityPage, type ActivityPageProps } from '@/practice/activity/ActivityPage';
import { useErrorReport } from '@/practice/frame/useErrorReport';
import { ReadVerdictCard, type ReadVerdictCardProps } from '@/practice/sentence/ReadVerdictCard';
import { SpokenButtons } from '@/practice/speaking/SpokenButtons';
import { PreferredOrientationLocker } from '@/ui/preferredOrientation';
import { StyleSheet, s } from '@/ui/theme';
import type { useSentence } from './useSentence';

interface SentencePageProps
  extends Pick<ActivityPageProps<undefined>, 'visit' | 'headerLeft' | 'tooEarly' | 'cups'>,
    Pick<ReadVerdictCardProps, 'form' | 'onWord'> {
  reading: ReturnType<typeof useSentence>;
  canHear?: boolean;
  /** In place of the usual three. */
  buttons?: ReactNode;
  /** Under the sentence, once it is scored. */
  chinese?: ReactNode;
  /** The page until the sentence is scored. */
  children: ReactNode;
  /** Lies over the page. */
  over?: ReactNode;
}

/** The page of a sentence to read aloud: what to do, then how it went. */
export function SentencePage({
  visit,
  reading,
  form,
  onWord,
  chinese,
  children,
  over,
  ...page
}: SentencePageProps) {
  const { spoken, favorite, next } = reading;
  const { grade, bar } = spoken;
  const report = useErrorReport(visit);
  return (
    <ActivityPage
      visit={visit}
      headerLeft={page.headerLeft}
      cups={page.cups}
      bar={bar}
      onNext={next}
      tooEarly={page.tooEarly}
      buttons={page.buttons ?? <SpokenButtons spoken={spoken} canHear={page.canHear} />}
    >
      {isTablet && <PreferredOrientationLocker orientation="any" />}
      <ScrollView contentContainerStyle={styles.content}>
        {grade ? (
          <ReadVerdictCard
            form={form}
            score={grade.result}
            favorite={favorite}
            onWord={onWord}
            onReport={report.open}
          >
            {chinese}
          </ReadVerdictCard>
        ) : (
          children
        )}
      </ScrollView>
      {over}
      {report.sheet}
    </ActivityPage>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: s(16), gap: s(16), paddingBottom: s(32) },
});
