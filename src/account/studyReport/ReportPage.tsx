import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { dayOf } from '@/base/calendar';
import { type PageProps, readParams } from '@/base/routeParams';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { useToday } from '@/base/useToday';
import { studentId, sysAccountModel } from '@/net/models';
import { shareModal } from '@/net/share';
import { getStudent, storedStudent } from '@/net/student/students';
import { Header, ReportGradientPage } from '@/ui/page';
import { column, Ink, StyleSheet, s } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { reportCard } from './links';
import { type ReportQuery, type ReportType, rangeOf } from './query';
import { askDay, DayPicker, WeekPicker } from './RangePickers';
import { ReportDay } from './ReportDay';
import { ReportFoot } from './ReportFoot';
import { DateBar, PupilRow } from './ReportRange';
import { ReportTabs } from './ReportTabs';
import { ReportWeek } from './ReportWeek';
import { SubscriptionDialogs } from './SubscriptionDialogs';
import { useReportQuery } from './useReportQuery';
import { useSubscription } from './useSubscription';

/** The page of "/report": a pupil's day or week, opened by the pupil or by whoever got it shared. */
export function ReportPage({ route }: PageProps) {
  const { invite = false, ...wanted } = readParams(route.params, {
    type: 'text',
    acId: 'number',
    stId: 'number',
    fromDay: 'text',
    toDay: 'text',
    invite: 'flag',
  } as const);
  const day = useToday();
  const [firstDay] = useState(day);
  const type = wanted.type === '1' ? '1' : '0';
  const acId = wanted.acId || sysAccountModel.id.getValue();
  const stId = wanted.stId || studentId();
  const isValid = !!acId && !!stId;
  useEffect(() => {
    if (isValid) return;
    toast.say('报告无效', 1500);
    router.switchTab('/discover');
  }, [isValid]);
  if (!acId || !stId) return <ReportGradientPage />;
  const start: ReportQuery = { type, acId, stId, ...rangeOf(type, wanted.fromDay, wanted.toDay) };
  // A link that is followed while a report is open brings new parameters to the same page; a new day, another "yesterday".
  return <Report key={JSON.stringify([wanted, day])} start={start} invites={invite && day === firstDay} />;
}

function Report({ start, invites }: { start: ReportQuery; invites: boolean }) {
  const { query, firstWeekDay, showDate, ...report } = useReportQuery(start);
  const isOwn = query.acId === sysAccountModel.id.getValue() && query.stId === studentId();
  const { answer } = useLoaded(async () => (await getStudent(query.stId, query.acId)) ?? null);
  const pupil = answer ?? (isOwn ? storedStudent() : undefined);
  const subscription = useSubscription({ query, pupil, isOwn, invites });
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const [isScrolled, setScrolled] = useState(false);
  const [room, setRoom] = useState(0);
  const [picker, setPicker] = useState<'week' | 'day'>();
  const closePicker = () => setPicker(undefined);
  function changeType(type: ReportType) {
    report.setType(type);
    scroll.current?.scrollTo({ y: 0, animated: false });
  }
  function choose(range: Pick<ReportQuery, 'fromDay' | 'toDay'>) {
    report.setReportQuery(range);
    closePicker();
  }
  async function openPicker() {
    if (query.type === '0') return setPicker('week');
    if (!askDay) return setPicker('day');
    const date = await askDay(query.fromDay);
    if (date) choose({ fromDay: dayOf(date), toDay: dayOf(date) });
  }

  return (
    <ReportGradientPage>
      <Header
        bgTransparent
        hairline={false}
        titleColor={Ink.onColor}
        showBackSolid
        bgColor="rgba(17, 24, 28, 0.2)"
        center={<ReportTabs type={query.type} onChange={changeType} />}
      />
      <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} style={styles.room}>
        <ScrollView
          ref={scroll}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > s(20))}
          // While another report loads there is just enough to scroll for the date bar to stay.
          contentContainerStyle={[column, styles.content, { minHeight: room + s(24) }]}
        >
          <PupilRow pupil={pupil} showDate={showDate} onChoose={isOwn ? openPicker : undefined} />
          {query.type === '0' ? (
            <ReportWeek query={query} firstWeekDay={firstWeekDay} />
          ) : (
            <ReportDay query={query} />
          )}
        </ScrollView>
        {isOwn && isScrolled && (
          <DateBar showDate={showDate} onPrevious={report.toPrevious} onNext={report.toNext} />
        )}
      </View>
      {isOwn && (
        <ReportFoot
          actionText={subscription.isSubscribed ? '邀请他人订阅' : '订阅报告'}
          onAction={subscription.start}
          onShare={() => shareModal.open(reportCard(query, pupil))}
        />
      )}
      <WeekPicker query={query} visible={picker === 'week'} onChange={choose} onClose={closePicker} />
      <DayPicker query={query} visible={picker === 'day'} onChange={choose} onClose={closePicker} />
      <SubscriptionDialogs query={query} {...subscription} />
    </ReportGradientPage>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  content: { gap: s(12), padding: s(16) },
});
