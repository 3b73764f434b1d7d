import { useState } from 'react';
import { View } from 'react-native';
import { useToday } from '@/base/useToday';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, card, Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { normalizeGoal } from '../dailyGoal';
import { GoalSheet } from './GoalSheet';
import { readSignIns } from './signIns';

interface WeekSignInProps {
  /** The signed days as the back end writes them; without them the card isn't there. */
  signedDates?: readonly unknown[];
  dailyGoalMinutes?: number;
  onGoalChange(minutes: number): void;
}

/** On which days of this week the pupil has reached the daily goal, and the goal itself. */
export function WeekSignIn({ signedDates, dailyGoalMinutes, onGoalChange }: WeekSignInProps) {
  const [isChoosing, setChoosing] = useState(false);
  const day = useToday();
  if (!signedDates) return null;
  const { week, count, streak } = readSignIns(signedDates, day);
  const goal = normalizeGoal(dailyGoalMinutes);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          本周打卡
        </Text>
        {streak > 0 && (
          <View accessible role="img" aria-label={`🔥 连续 ${streak} 天`} style={styles.streak}>
            {/* Not the emoji itself, which some systems have no sign for. */}
            <IconFont name="fire-fill" size={ms(14)} color={Colors.light.gold} />
            <Text style={styles.days}>{`连续 ${streak} 天`}</Text>
          </View>
        )}
      </View>
      <View style={styles.week}>
        {week.map(({ label, date, isToday, isSigned }) => (
          <View
            key={label}
            accessible
            role="img"
            aria-label={`${isToday ? '今天' : `周${label}`}${isSigned ? '已打卡' : '未打卡'}`}
            style={styles.day}
          >
            <Text style={[styles.label, isToday && styles.today]}>{isToday ? '今' : label}</Text>
            <View style={[styles.cell, isSigned && styles.signed, isToday && styles.ring]}>
              {isSigned ? (
                <IconFont name="duihao" size={ms(16)} color={Ink.onColor} />
              ) : (
                <Text style={styles.date}>{date}</Text>
              )}
            </View>
          </View>
        ))}
      </View>
      <View style={styles.foot}>
        <Text style={styles.count}>{`本周已打卡 ${count} 天`}</Text>
        <Tap
          label={`打卡目标:${goal} 分钟 修改`}
          hitSlop={s(10)}
          onPress={() => setChoosing(true)}
          style={styles.goal}
        >
          <Text style={styles.count}>
            打卡目标:<Text style={styles.today}>{`${goal} 分钟`}</Text> 修改
          </Text>
          <IconFont name="right" size={ms(12)} color={Ink.muted} />
        </Tap>
      </View>
      <GoalSheet isOpen={isChoosing} goal={goal} onClose={() => setChoosing(false)} onChoose={onGoalChange} />
    </View>
  );
}

const CELL = s(34);

const styles = StyleSheet.create({
  card: { ...card, gap: s(16), padding: s(16), paddingBottom: s(12) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  streak: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(4),
    paddingHorizontal: s(10),
    paddingVertical: s(3),
    borderRadius: s(14),
    backgroundColor: Ground.gold,
  },
  days: { ...Type.note, fontWeight: '600', color: '#A05C00' },
  week: { flexDirection: 'row', justifyContent: 'space-between', gap: s(6) },
  // In a third of a tablet's screen seven whole ones have no room.
  day: { flex: 1, alignItems: 'center', gap: s(8), maxWidth: CELL },
  label: { ...Type.note, color: Ink.muted },
  today: { fontWeight: '700', color: Ink.tint },
  cell: {
    width: '100%',
    aspectRatio: 1,
    borderRadius: CELL / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Ground.quiet,
  },
  signed: { backgroundColor: Ink.tint },
  ring: { outlineWidth: 2, outlineStyle: 'solid', outlineOffset: 2, outlineColor: Ink.tint },
  date: { ...Type.label, color: Ink.soft },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: s(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Ink.line,
  },
  count: { ...Type.note, color: Ink.soft },
  goal: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
});
