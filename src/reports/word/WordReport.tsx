import { ScrollView, Text, View } from 'react-native';
import { isTablet } from '@/base/device';
import { isPhonetics } from '@/practice/actions';
import type { ReportProps } from '@/practice/activity/props';
import { Pending } from '@/ui/Pending';
import { Picture } from '@/ui/Picture';
import { GradientPage, Header } from '@/ui/page';
import { Colors, Ink, ms, StyleSheet, s } from '@/ui/theme';
import { ReportFooter } from '../ReportFooter';
import { RenderCount, RenderTime } from '../Totals';
import { columnsOf } from './statistics';
import { useWordStatistics } from './useWordStatistics';
import { WordTable } from './WordTable';

/** The end of a lesson of words: its score, and how every word went in every action. */
export function WordReport({ myPractice, onClose }: ReportProps) {
  const report = useWordStatistics(myPractice);
  const { seconds, score, count, isLoaded } = report;
  const { curLesson, curAction } = myPractice;
  const isOfSounds = isPhonetics(curAction?.action);
  return (
    <GradientPage>
      <Header title="统计报告" hairline={false} bgTransparent />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.badge}>
          <Picture path="assets/action/score.png" style={StyleSheet.absoluteFill} />
          {isLoaded && (
            <Text
              role="heading"
              aria-label={`得分 ${Math.round(score)}`}
              style={[styles.score, score < 60 && styles.low]}
            >
              {Math.round(score)}
            </Text>
          )}
        </View>
        <View style={styles.totals}>
          <RenderTime seconds={seconds} />
          <RenderCount
            icon={isOfSounds ? 'ipa' : 'citiao'}
            title={isOfSounds ? '音标' : '单词'}
            count={count}
            unit={isOfSounds ? '个' : '词'}
          />
        </View>
        {isLoaded ? (
          <WordTable
            mode={curAction?.action ?? ''}
            columns={columnsOf(curLesson?.subs ?? [])}
            rows={report.rows}
            records={report.records}
            onStar={report.toggleStar}
          />
        ) : (
          <Pending failed={report.failed} onRetry={report.retry} />
        )}
      </ScrollView>
      <ReportFooter myPractice={myPractice} onClose={onClose} />
    </GradientPage>
  );
}

const badge = isTablet ? 170 : 150;
const styles = StyleSheet.create({
  content: {
    width: '100%',
    maxWidth: s(720),
    alignSelf: 'center',
    gap: s(16),
    paddingHorizontal: s(16),
    paddingBottom: s(24),
  },
  badge: {
    width: s(badge),
    height: s(badge),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  score: {
    // The wreath's middle lies a little above the picture's.
    marginTop: s(-8),
    fontSize: ms(48),
    lineHeight: ms(58),
    fontWeight: 'bold',
    color: Colors.light.tintGrad,
    fontVariant: ['tabular-nums'],
  },
  low: { color: Ink.wrong },
  totals: { flexDirection: 'row', gap: s(12) },
});
