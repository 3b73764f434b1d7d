import { View } from 'react-native';
import type { ReportProps } from '@/practice/activity/props';
import { useErrorReport } from '@/practice/frame/useErrorReport';
import { CRITERIA, percentOf, type RolePlayAssessment } from '@/roleplay/savedCall';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { IconTap } from '@/ui/IconTap';
import { Pending } from '@/ui/Pending';
import { RadarChart } from '@/ui/RadarChart';
import { DividingGradLine } from '@/ui/report/ScoreHead';
import { Text } from '@/ui/Text';
import { card, Ground, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { leave } from '../leave';
import { ScoredReport } from '../ScoredReport';
import { useAuthor } from '../useAuthor';
import { useLessonFigures } from '../useLessonFigures';
import { CallHistory } from './CallHistory';
import { RoleFooter } from './RoleFooter';
import { useCall } from './useCall';

/** By the criteria, clockwise from the top. */
const LABELS = ['词汇表达', '语法准确', '任务完成', '流利连贯', '互动交流'];

/** The end of a role-play: what the teacher thinks of the call, and the call itself. */
export function RoleReport({ myPractice, onClose }: ReportProps) {
  const lesson = useLessonFigures(myPractice);
  const { own } = lesson;
  const call = useCall(myPractice);
  // A lesson that was begun anew has no figures, but keeps the report of its call. Without either the teacher could not be
  // asked: that is no score of 0.
  const score = own.records.length > 0 ? own.score : call.assessment?.total_score?.percentage_score;
  const author = useAuthor(myPractice);
  const errorReport = useErrorReport({ elementIdx: 0, coordinates: myPractice.coordinates });
  return (
    <>
      <ScoredReport
        figures={{ ...lesson, seconds: own.seconds || undefined, score }}
        count={
          score === undefined ? undefined : { icon: 'citiao', title: '词汇', count: call.words, unit: '词' }
        }
        onBack={() => leave({ myPractice, onClose })}
        footer={<RoleFooter myPractice={myPractice} onClose={onClose} />}
      >
        {call.assessment ? (
          <>
            <Analysis assessment={call.assessment} onReportError={errorReport.open} />
            <DividingGradLine text="AI老师点评" />
            <CallHistory turns={call.turns} author={author} />
            <DividingGradLine text="内容由AI生成，仅供参考" />
          </>
        ) : call.isLoaded ? (
          <EmptyNotice
            text={call.isWaiting ? '评估报告还在生成，请稍后再来看' : '这次通话没有评估报告'}
            picture="oral_bg"
          />
        ) : (
          <Pending failed={call.failed} onRetry={call.retry} />
        )}
      </ScoredReport>
      {errorReport.sheet}
    </>
  );
}

interface AnalysisProps {
  assessment: RolePlayAssessment;
  onReportError(): void;
}

const Analysis = ({ assessment, onReportError }: AnalysisProps) => (
  <View style={styles.card}>
    <Text role="heading" style={styles.title}>
      综合分析
    </Text>
    <View style={styles.chart}>
      <RadarChart
        chartSize={s(250)}
        labels={LABELS}
        data={CRITERIA.map((name) => percentOf(assessment[name]))}
      />
    </View>
    <View style={styles.row}>
      <Text role="heading" style={styles.title}>
        学习建议
      </Text>
      <IconTap label="报告错误" icon="point" size={14} onPress={onReportError} style={styles.report} />
    </View>
    <Text style={styles.text}>{assessment.feedback}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { ...card, gap: s(8), padding: s(16), overflow: 'hidden' },
  // The chart's own square is mostly empty above and below.
  chart: { height: s(250), justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  text: { ...Type.body, color: Ink.soft },
  report: {
    width: s(26),
    height: s(26),
    borderRadius: s(13),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Ground.quiet,
  },
});
