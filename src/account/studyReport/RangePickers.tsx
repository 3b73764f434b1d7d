import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { type Day, dateOf, dayOf, today } from '@/base/calendar';
import { DateWheel, openDateDialog } from '@/platform/DateWheel';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { column, Ground, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';
import { buildWeekOptions, FIRST_DAY, type ReportQuery } from './query';

interface RangePickerProps {
  query: ReportQuery;
  visible: boolean;
  onChange(range: Pick<ReportQuery, 'fromDay' | 'toDay'>): void;
  onClose(): void;
}

const ROW = s(44);
/** Where the chosen week stands when the list opens, below the list's top. */
const INSET = s(80);

export function WeekPicker({ query, visible, onChange, onClose }: RangePickerProps) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const [options] = useState(buildWeekOptions);
  const chosen = options.findIndex(({ fromDay }) => fromDay === query.fromDay);
  return (
    <UnionModal visible={visible} title="选择周" showConfirm={false} childrenScroll={false} onClose={onClose}>
      <ScrollView
        ref={list}
        style={styles.list}
        contentContainerStyle={column}
        onContentSizeChange={() =>
          list.current?.scrollTo({ y: Math.max(chosen * ROW - INSET, 0), animated: false })
        }
      >
        {options.map(({ name, fromDay, toDay }, at) => (
          <Tap
            key={fromDay}
            label={name}
            aria-selected={at === chosen}
            onPress={() => onChange({ fromDay, toDay })}
            style={[styles.option, at === chosen && styles.chosen]}
          >
            <Text style={[styles.text, at === chosen && styles.chosenText]}>{name}</Text>
          </Tap>
        ))}
      </ScrollView>
    </UnionModal>
  );
}

const bounds = () => ({ earliest: dateOf(FIRST_DAY), latest: dateOf(today()) });

/** Asks for a day where the system has a dialog for it. */
export const askDay = openDateDialog && ((day: Day) => openDateDialog?.({ value: dateOf(day), ...bounds() }));

export function DayPicker({ query, visible, onChange, onClose }: RangePickerProps) {
  const [turnedTo, setTurnedTo] = useState<Day>();
  const day = turnedTo ?? query.fromDay;
  const leave = (then: () => void) => () => {
    setTurnedTo(undefined);
    then();
  };
  return (
    <UnionModal
      visible={visible}
      title="选择日期"
      confirmText="确认"
      onConfirm={leave(() => onChange({ fromDay: day, toDay: day }))}
      onClose={leave(onClose)}
    >
      <DateWheel value={dateOf(day)} {...bounds()} onChange={(date) => setTurnedTo(dayOf(date))} />
    </UnionModal>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: s(300) },
  option: { height: ROW, justifyContent: 'center', paddingHorizontal: s(20) },
  chosen: { backgroundColor: Ground.tint, borderRadius: s(Radius.small) },
  text: { ...Type.body, textAlign: 'center', color: Ink.strong, fontVariant: ['tabular-nums'] },
  chosenText: { fontWeight: '600', color: Ink.tint },
});
