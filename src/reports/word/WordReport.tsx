import { ScrollView, View } from 'react-native';
import { isPhonetics } from '@/practice/actions';
import type { ReportProps } from '@/practice/activity/props';
import { Pending } from '@/ui/Pending';
import { GradientPage, Header } from '@/ui/page';
import { ScoreBadge } from '@/ui/report/ScoreBadge';
import { RenderCount, RenderTime } from '@/ui/report/Totals';
import { Colors, Ink, StyleSheet, s } from '@/ui/theme';
import { ReportFooter } from '../ReportFooter';
import { useRestudy } from '../useRestudy';
import { columnsOf } from './statistics';
import { useWordStatistics } from './useWordStatistics';
import { WordTable } from './WordTable';

/** The end of a lesson of words: its score, and how every word went in every action. */
export function WordReport({ myPractice, onClose }: ReportProps) {
  const report = useWordStatistics(myPractice);
  const restudy = useRestudy(myPractice, onClose);
  const { seconds, score, count, isLoaded } = report;
  const { curLesson, curAction } = myPractice;
  const isOfSounds = isPhonetics(curAction?.action);
  return (
    <GradientPage>
      <Header title="统计报告" hairline={false} bgTransparent />
      <ScrollView contentContainerStyle={styles.content}>
        <ScoreBadge
          score={isLoaded ? Math.round(score) : undefined}
          color={score < 60 ? Ink.wrong : Colors.light.tintGrad}
        />
        {isLoaded ? (
          <>
            <View style={styles.totals}>
              <RenderTime seconds={seconds} />
              <RenderCount
                icon={isOfSounds ? 'ipa' : 'citiao'}
                title={isOfSounds ? '音标' : '单词'}
                count={count}
                unit={isOfSounds ? '个' : '词'}
              />
            </View>
            <WordTable
              mode={curAction?.action ?? ''}
              columns={columnsOf(curLesson?.subs ?? [])}
              rows={report.rows}
              records={report.records}
              onStar={report.toggleStar}
            />
          </>
        ) : (
          <Pending failed={report.failed} onRetry={report.retry} />
        )}
      </ScrollView>
      <ReportFooter {...{ myPractice, onClose }} {...restudy} />
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  content: {
    width: '100%',
    maxWidth: s(720),
    alignSelf: 'center',
    gap: s(16),
    paddingHorizontal: s(16),
    paddingBottom: s(24),
  },
  totals: { flexDirection: 'row', gap: s(12) },
});
