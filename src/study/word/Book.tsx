import { Pressable, Text, View } from 'react-native';
import { router } from '@/base/router';
import { IconFont, IconPrinter } from '@/ui/IconFont';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';
import type { PlanItem } from '../plans/records';
import { BookNext, type PlanTab } from '../tab';
import { BookHead } from './BookHead';
import { card } from './card';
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
      <View style={card}>
        <BookHead planItem={planItem} />
        <Today tab={tab} planItem={planItem} today={today} {...state} />
      </View>
      <Pressable
        role="button"
        onPress={goWorksheet}
        style={({ pressed }) => [card, styles.sheet, pressed && styles.pressed]}
      >
        <IconPrinter size={ms(28)} color={Colors.light.tint} />
        <View style={styles.sheetTexts}>
          <Text style={styles.sheetTitle}>下载单词默写本</Text>
          <Text style={styles.sheetText}>请选择单元下载默写PDF</Text>
        </View>
        <IconFont name="right" size={ms(14)} color={hexAlpha(Colors.light.text, 0.4)} />
      </Pressable>
      <StudyFigures planItem={planItem} />
      <BookNext tab={tab} book={progress >= 100 ? nextBook : null} />
      <TodayDialogs today={today} {...state} />
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  pressed: { opacity: 0.7 },
  sheetTexts: { flex: 1 },
  sheetTitle: { fontSize: ms(16), lineHeight: ms(24), fontWeight: '600', color: Colors.light.text },
  sheetText: { fontSize: ms(13), lineHeight: ms(18), color: hexAlpha(Colors.light.text, 0.5) },
});
