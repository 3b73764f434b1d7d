import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import type { ActionStats } from '@/base/records';
import { TapShield } from '@/ui/TapShield';
import { StyleSheet } from '@/ui/theme';
import type { ReportProps } from '../activity/props';
import type { Practice } from '../Practice';
import { type ReportFamily, reportFamily } from './reportFamily';

export type ReportViews = Readonly<Record<ReportFamily, ComponentType<ReportProps>>>;

interface IndexProps extends Omit<ReportProps, 'data' | 'onRetry'> {
  reports: ReportViews;
}

/** The end of a lesson: the report that belongs to its last action, over the whole screen. */
export const Index = ({ show, ...props }: IndexProps) => (show ? <LessonEnd {...props} /> : null);

function LessonEnd({ reports, myPractice, onClose }: Omit<IndexProps, 'show'>) {
  const { data, load } = useActionStats(myPractice);
  const Report = reports[reportFamily(myPractice.curAction?.action)];
  return (
    <View style={styles.layer}>
      {/* Without its figures a report still leads on to the next lesson. */}
      <Report show myPractice={myPractice} onClose={onClose} data={data} onRetry={load} />
      <TapShield />
    </View>
  );
}

function useActionStats(practice: Practice) {
  const [data, setData] = useState<ActionStats[] | null>([]);
  async function load() {
    setData([]);
    if (!(await practice.getUserActionStats(setData))) setData(null);
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each showing
  useEffect(() => void load(), []);
  return { data, load };
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 9999, backgroundColor: '#fff' },
});
