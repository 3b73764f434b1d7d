import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import type { ActionStats } from '@/base/records';
import { Header } from '@/ui/page';
import { RetryNotice } from '@/ui/RetryNotice';
import { StyleSheet } from '@/ui/theme';
import type { ReportProps } from '../activity/props';
import type { Practice } from '../Practice';
import { type ReportFamily, reportFamily } from './reportFamily';

export type ReportViews = Readonly<Record<ReportFamily, ComponentType<ReportProps>>>;

interface IndexProps extends Omit<ReportProps, 'data'> {
  reports: ReportViews;
}

/** The end of a lesson: the report that belongs to its last action, over the whole screen. */
export const Index = ({ show, ...props }: IndexProps) => (show ? <LessonEnd {...props} /> : null);

function LessonEnd({ reports, myPractice, onClose }: Omit<IndexProps, 'show'>) {
  const { data, isUnreachable, load } = useActionStats(myPractice);
  const Report = reports[reportFamily(myPractice.curAction?.action)];
  return (
    <View style={styles.layer}>
      {isUnreachable ? (
        <>
          <Header hairline={false} />
          <RetryNotice onRetry={load} style={styles.notice} />
        </>
      ) : (
        <Report show myPractice={myPractice} onClose={onClose} data={data} />
      )}
    </View>
  );
}

function useActionStats(practice: Practice) {
  const [data, setData] = useState<ActionStats[] | null>([]);
  const [isUnreachable, setUnreachable] = useState(false);
  async function load() {
    setUnreachable(false);
    setUnreachable(!(await practice.getUserActionStats(setData)));
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each showing
  useEffect(() => void load(), []);
  return { data, isUnreachable, load };
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 9999, backgroundColor: '#fff' },
  notice: { marginTop: '50%' },
});
