import { View } from 'react-native';
import { TapShield } from '@/ui/TapShield';
import { Ground, StyleSheet } from '@/ui/theme';
import type { ReportProps } from '../activity/props';
import { reportFamily } from './reportFamily';
import type { ReportViews } from './views';

interface IndexProps extends ReportProps {
  reports: ReportViews;
}

/** The end of a lesson: the report that belongs to its last action, over the whole screen. */
export function Index({ show, reports, myPractice, onClose }: IndexProps) {
  if (!show) return null;
  const Report = reports[reportFamily(myPractice.curAction?.action)];
  return (
    <View style={styles.layer}>
      <Report show myPractice={myPractice} onClose={onClose} />
      <TapShield />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 9999, backgroundColor: Ground.page },
});
