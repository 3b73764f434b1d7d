import { useState } from 'react';
import { View } from 'react-native';
import { useStore } from '@/base/Store';
import { GradientView } from '@/ui/GradientView';
import { Text } from '@/ui/Text';
import { ThemedButton } from '@/ui/ThemedButton';
import { Colors, hexAlpha, Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { NextBook } from '../plans/records';
import { CardBook } from './CardBook';
import type { PlanTab } from './PlanTab';

interface BookNextProps {
  tab: PlanTab;
  /** Without a book the line says that there is nothing more; with null nothing is shown. */
  book?: NextBook | null;
}

/** The book after a finished one: to be added, or to be turned to when the pupil has it already. */
export function BookNext({ tab, book }: BookNextProps) {
  const { answer: plans = [] } = useStore(tab);
  const [busy, setBusy] = useState(false);
  if (book === null) return null;
  if (!book) return <SectionLine faint text="没有更多了" />;
  const { tbId, tbuId } = book;
  const planned = plans.some((plan) => plan.tbId === tbId);
  async function open() {
    setBusy(true);
    const amounts = { strategyId: 0, studyNum: 10, reviewNum: 10 };
    if (planned) await tab.turnTo(tbId, tbuId, 0);
    else await tab.addPlan({ tbId, tbuId, practiceIdx: 0, ...amounts, studing: true });
    setBusy(false);
  }
  return (
    <View style={styles.section}>
      <SectionLine text="推荐课程" />
      <CardBook item={book}>
        <ThemedButton
          size="small"
          loading={busy}
          onPress={() => void open()}
          style={styles.button}
          textStyle={styles.buttonText}
        >
          {planned ? '立即学习' : '添加学习'}
        </ThemedButton>
      </CardBook>
    </View>
  );
}

/** A short text between two lines that fade out. */
export function SectionLine({ text, faint = false }: { text: string; faint?: boolean }) {
  const line = hexAlpha(Colors.light.text, faint ? 0.15 : 0.3);
  const clear = hexAlpha(Colors.light.text, 0);
  return (
    <View style={styles.line}>
      <GradientView colors={[clear, line]} style={styles.stroke} />
      <Text role={faint ? undefined : 'heading'} style={[styles.text, faint && styles.faint]}>
        {text}
      </Text>
      <GradientView colors={[line, clear]} style={styles.stroke} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: s(12) },
  button: { position: 'absolute', right: s(10), bottom: s(10), height: s(30), paddingHorizontal: s(12) },
  buttonText: { ...Type.note },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: s(12) },
  stroke: { width: s(64), height: 1 },
  text: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  faint: { ...Type.note, fontWeight: '400', color: Ink.muted },
});
