import { View } from 'react-native';
import { router } from '@/base/router';
import { IconFont, IconPrinter } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { card, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import type { PlanItem } from '../plans/records';
import { BookNext, type PlanTab } from '../tab';
import { BookHead } from './BookHead';
import { StudyFigures } from './StudyFigures';
import { Today } from './Today';
import { TodayDialogs } from './TodayDialogs';
import { useTodayWords } from './useTodayWords';

/** The current word book: today's words, word sheets to print, what was studied, and the book after it. */
export function Book({ tab, planItem }: { tab: PlanTab; planItem: PlanItem }) {
  const { today, ...state } = useTodayWords(tab, planItem);
  const { tbId, title, progress = 0, nextBook } = planItem;
  const goWorksheet = () => router.navigate('/word/worksheet', { tbId, tbTitle: title });
  return (
    <>
      <View style={styles.card}>
        <BookHead planItem={planItem} />
        <Today tab={tab} planItem={planItem} today={today} {...state} />
      </View>
      <Tap
        label="下载单词默写本"
        details={['请选择单元下载默写PDF']}
        onPress={goWorksheet}
        style={[styles.card, styles.sheet]}
      >
        <IconPrinter size={ms(28)} color={Ink.tint} />
        <View style={styles.sheetTexts}>
          <Text style={styles.sheetTitle}>下载单词默写本</Text>
          <Text style={styles.sheetText}>请选择单元下载默写PDF</Text>
        </View>
        <IconFont name="right" size={ms(14)} color={Ink.faint} />
      </Tap>
      <StudyFigures planItem={planItem} />
      <BookNext tab={tab} book={progress >= 100 ? nextBook : null} />
      <TodayDialogs today={today} {...state} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { ...card, padding: s(16) },
  sheet: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  sheetTexts: { flex: 1 },
  sheetTitle: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  sheetText: { ...Type.note, color: Ink.muted },
});
