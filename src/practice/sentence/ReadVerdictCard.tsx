import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { TextTap } from '@/ui/TextTap';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';
import { useLargeText } from '../frame/useLargeText';
import type { SentenceScore } from '../results';
import { type Band, bandOf } from './bands';
import { ScoredSentence } from './ScoredSentence';
import { SentenceCard, type SentenceCardProps } from './SentenceCard';
import type { VerdictForm } from './verdicts';

export interface ReadVerdictCardProps extends Pick<SentenceCardProps, 'favorite'> {
  form: VerdictForm;
  score: SentenceScore;
  /** A tap on a word that was read badly. */
  onWord?(word: string): void;
  /** Reports a fault in the sentence. */
  onReport(): void;
  /** Stands under the sentence, such as its Chinese. */
  children?: ReactNode;
}

const verdicts: Record<Band, { text: string; color: string; ink: string }> = {
  top: { text: '太棒了', color: '#3BC97C', ink: '#3BC97C' },
  middle: { text: '还不错', color: '#FD9700', ink: '#FD9700' },
  low: { text: '重新练习', color: '#FF8684', ink: '#F46987' },
};

const wordColors = { good: '#3BC97C', low: '#FF8684' };

const figures = [
  { label: '音准度', name: 'PronAccuracy' },
  { label: '流利度', name: 'PronFluency' },
  { label: '完整度', name: 'PronCompletion' },
  { label: '匹配度', name: 'MatchingDegree' },
] as const;

/** What a sentence that was read aloud has scored, word by word and as a whole, and how to do better. */
export function ReadVerdictCard({ form, score, favorite, onWord, onReport, children }: ReadVerdictCardProps) {
  const large = useLargeText();
  const total = score[form.total] ?? 0;
  const band = bandOf(total);
  const { text, color, ink } = verdicts[band];
  const verdict = `${text} ${total} 分`;
  useAnnounce(verdict);
  return (
    <SentenceCard color={color} favorite={favorite}>
      <ScoredSentence
        sentence={score.sentence}
        words={score.words}
        colors={wordColors}
        hidesUnheard={form.hidesUnheard}
        onWord={onWord}
        style={[styles.sentence, large(24, score.sentence)]}
      />
      {children}
      <View accessible role="status" aria-label={verdict} style={styles.verdict}>
        <Text style={[styles.total, { color: ink }]}>
          {total}
          <Text style={styles.unit}> 分</Text>
        </Text>
        <Text style={[styles.text, { color }]}>{text}</Text>
      </View>
      <View style={styles.figures}>
        {figures.map(({ label, name }) => (
          <View key={name} accessible style={styles.figure}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>
              {score[name] ?? 0}
              <Text style={styles.label}> 分</Text>
            </Text>
          </View>
        ))}
      </View>
      <View style={styles.advice}>
        <View style={styles.head}>
          <Text role="heading" style={styles.heading}>
            {form.heading}
          </Text>
          <TextTap label="反馈内容错误" icon="feedback" color={Ink.muted} onPress={onReport} />
        </View>
        <Text style={styles.tip}>
          {form.advice[band].map((part, i) => (
            <Text key={part} style={i === 1 && styles.strong}>
              {part}
            </Text>
          ))}
        </Text>
      </View>
    </SentenceCard>
  );
}

const styles = StyleSheet.create({
  sentence: { fontWeight: '600', textAlign: 'center', color: Ink.strong },
  verdict: { alignItems: 'center', gap: s(4) },
  total: { fontSize: ms(44), lineHeight: ms(52), fontWeight: '700', fontVariant: ['tabular-nums'] },
  unit: { ...Type.lead, fontWeight: '400' },
  text: { ...Type.title, fontWeight: '600' },
  figures: { flexDirection: 'row', width: '100%', justifyContent: 'space-between' },
  figure: { flex: 1, alignItems: 'center', gap: s(2) },
  label: { ...Type.tiny, color: Ink.muted },
  value: { ...Type.title, fontWeight: '600', color: Ink.strong },
  advice: {
    width: '100%',
    gap: s(8),
    paddingTop: s(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Ink.line,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  tip: { ...Type.body, color: Ink.soft },
  strong: { fontWeight: '600', color: Ink.strong },
});
