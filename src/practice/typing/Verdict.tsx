import type { ReactNode } from 'react';
import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

export const verdictColors = (correct?: boolean) =>
  correct
    ? { color: '#17613B', backgroundColor: '#EDF9F1', borderColor: '#86C6A0' }
    : { color: '#A92F35', backgroundColor: '#FFF2F1', borderColor: '#E68B90' };

interface VerdictProps {
  correct?: boolean;
  answer: string;
  reference: string;
  /** Under the right answer. */
  note?: string;
  /** Above the answers, where the page has no bar at its bottom. */
  buttons?: ReactNode;
  /** "compact" for the little room above a keyboard on a turned tablet, "roomy" where there is plenty. */
  form?: 'compact' | 'roomy';
}

/** The pupil's answer and the right one. */
export function Verdict({ correct, answer, reference, note, buttons, form }: VerdictProps) {
  const { color, ...ground } = verdictColors(correct);
  const isCompact = form === 'compact';
  const card = [styles.card, isCompact && styles.half, form === 'roomy' && styles.roomy];
  return (
    <>
      {!isCompact && (
        <Text role="heading" style={styles.title}>
          答题反馈
        </Text>
      )}
      {buttons}
      <View style={isCompact ? styles.pair : styles.cards}>
        <View style={[card, ground]}>
          <View style={styles.texts}>
            <Text style={styles.label}>你的答案</Text>
            <Text style={[styles.answer, { color }]}>{answer}</Text>
          </View>
          <IconFont
            name={correct ? 'check-circle' : 'close'}
            size={ms(24)}
            color={color}
            aria-label={correct ? '回答正确' : '回答错误'}
          />
        </View>
        <View style={[card, styles.reference]}>
          <View style={styles.texts}>
            <Text style={styles.label}>参考答案</Text>
            <Text style={styles.answer}>{reference}</Text>
            {!!note && <Text style={styles.note}>{note}</Text>}
          </View>
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  cards: { gap: s(10) },
  pair: { flexDirection: 'row', gap: s(12) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    borderWidth: 1,
    borderRadius: s(12),
    paddingHorizontal: s(16),
    paddingVertical: s(10),
  },
  half: { flex: 1 },
  roomy: { paddingHorizontal: s(20), paddingVertical: s(18) },
  reference: { borderColor: '#DCE8E1', backgroundColor: '#F6FAF8' },
  texts: { flex: 1, gap: s(2) },
  label: { ...Type.note, color: Ink.muted },
  answer: { ...Type.heading, fontWeight: '600', color: Ink.strong },
  note: { ...Type.body, color: Ink.soft },
});
