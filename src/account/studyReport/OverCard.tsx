import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { cardStyles } from './cardStyles';
import { renderTime } from './duration';
import { TimeShares } from './TimeShares';
import type { WeekReportSummary } from './weekReport';

interface OverCardProps extends Pick<WeekReportSummary, 'overview' | 'totalTime' | 'shares'> {
  /** On a Sunday the week has only begun: its figures come tomorrow. */
  firstWeekDay: boolean;
}

/** A week in six figures, and what its time went to. */
export function OverCard({ overview, totalTime, shares, firstWeekDay }: OverCardProps) {
  return (
    <>
      <View style={cardStyles.card}>
        <Text role="heading" style={cardStyles.title}>
          一周概览
        </Text>
        <View style={styles.figures}>
          {overview.map(({ icon, label, value, unit }) => (
            <View key={label} accessible style={styles.figure}>
              <View style={styles.label}>
                <IconFont name={icon} size={ms(15)} color={Ink.tint} />
                <Text style={styles.name}>{label}</Text>
              </View>
              <Text style={cardStyles.total}>
                {firstWeekDay ? 0 : value}
                <Text style={cardStyles.unit}> {unit}</Text>
              </Text>
            </View>
          ))}
        </View>
      </View>
      <View style={cardStyles.card}>
        <View style={styles.head}>
          <Text role="heading" style={cardStyles.title}>
            本周累计学习时长
          </Text>
          <Text style={styles.total}>共{renderTime(totalTime)}</Text>
        </View>
        <TimeShares shares={shares} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', flexWrap: 'wrap', rowGap: s(16), marginTop: s(12) },
  figure: { width: '50%', gap: s(4) },
  label: { flexDirection: 'row', alignItems: 'center', gap: s(6) },
  name: { ...Type.note, color: Ink.soft },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: s(8) },
  total: { ...Type.label, color: Ink.soft, fontVariant: ['tabular-nums'] },
});
