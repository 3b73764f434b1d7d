import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { VoiceSight } from '@/ui/inSight';
import { Pending } from '@/ui/Pending';
import { DividingGradLine, opinionOf, ScoreHead } from '@/ui/report/ScoreHead';
import { RenderCount, type RenderCountProps, RenderTime } from '@/ui/report/Totals';
import { column, Ground, StyleSheet, s } from '@/ui/theme';

interface ScoredReportProps extends Pick<ComponentProps<typeof ScoreHead>, 'high'> {
  /** What the page is about. Without an answer it offers another try, and the footer still leads on. */
  figures: {
    isLoaded: boolean;
    failed: boolean;
    retry(): void;
    /** Absent when nothing was graded. */
    score?: number;
    /** Absent when nobody knows. */
    seconds?: number;
  };
  count?: RenderCountProps;
  title?: string;
  onBack(): void;
  /** Keeps the sentence that is heard in sight. */
  sight?: VoiceSight;
  children: ReactNode;
  footer: ReactNode;
}

/** The page of a report that has one score: how well, how long and how much, and below it the answers. */
export function ScoredReport({ figures, count, title, high, onBack, sight, ...parts }: ScoredReportProps) {
  const { isLoaded, failed, retry, score = 0, seconds } = figures;
  return (
    <View style={styles.page}>
      <ScrollView {...sight?.scroller} contentContainerStyle={styles.content}>
        <ScoreHead
          label="得分"
          result={isLoaded && figures.score !== undefined ? String(Math.round(score)) : undefined}
          isLow={score < 60}
          // Rilo's face stands between the cards of time and count: without both there is no place for it.
          opinion={isLoaded && count && seconds !== undefined ? opinionOf(score) : undefined}
          high={high}
          onBack={onBack}
        >
          {isLoaded && (
            <>
              {seconds !== undefined && <RenderTime seconds={seconds} />}
              {count && <RenderCount {...count} />}
            </>
          )}
        </ScoreHead>
        <View style={styles.column}>
          {!!title && <DividingGradLine text={title} />}
          {isLoaded ? parts.children : <Pending failed={failed} onRetry={retry} />}
        </View>
      </ScrollView>
      {parts.footer}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.page },
  content: { paddingBottom: s(32) },
  column: { ...column, gap: s(16), paddingHorizontal: s(20), paddingTop: s(16) },
});
