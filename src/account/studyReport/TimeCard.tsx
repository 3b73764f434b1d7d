import { View } from 'react-native';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { Text } from '@/ui/Text';
import { cardStyles } from './cardStyles';
import type { TimeCardData } from './dayReport';
import { renderTime } from './duration';

import { TimeShares } from './TimeShares';
import { WeekChart } from './WeekChart';

/** How long the pupil studied on a day, and what the time went to. */
export function TimeCard({ title, time, chart, shares }: TimeCardData) {
  return (
    <View style={cardStyles.card}>
      <Text role="heading" style={cardStyles.title}>
        {title}
      </Text>
      <Text style={cardStyles.total}>{renderTime(time)}</Text>
      <WeekChart {...chart} say={renderTime} />
      {shares ? (
        <TimeShares shares={shares} />
      ) : (
        <EmptyNotice picture="report" text="预计明日可查看今日报告" />
      )}
    </View>
  );
}
