import { View } from 'react-native';
import { IconFont, type IconName } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { card, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

interface Choice {
  text: string;
  icon: IconName;
  color: string;
}

/** From left to right. */
const OPINION_CHOICES: Choice[] = [
  { text: '不喜欢', icon: 'kulian', color: '#FF8684' },
  { text: '一般', icon: 'huanbucuo-xuanzhong1', color: '#FD9700' },
  { text: '喜欢', icon: 'biaoqing', color: '#59C48A' },
];

interface OpinionQuestionProps {
  value: string;
  onChange(opinion: string): void;
}

/** Asked while the pupil waits for the rating. */
export const OpinionQuestion = ({ value, onChange }: OpinionQuestionProps) => (
  <View role="radiogroup" aria-label={QUESTION} style={styles.card}>
    <Text style={styles.question}>{QUESTION}</Text>
    <View style={styles.row}>
      {OPINION_CHOICES.map(({ text, icon, color }) => {
        const isChosen = text === value;
        return (
          <Tap
            key={text}
            label={text}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChange(text)}
            style={styles.choice}
          >
            <IconFont name={icon} size={ms(34)} color={isChosen ? '#59C48A' : Ink.faint} />
            <Text style={[styles.text, isChosen && { color }]}>{text}</Text>
          </Tap>
        );
      })}
    </View>
  </View>
);

const QUESTION = '你是否喜欢我们的Rilo老师';
const styles = StyleSheet.create({
  card: { ...card, alignSelf: 'center', gap: s(16), paddingHorizontal: s(24), paddingVertical: s(16) },
  question: { ...Type.lead, fontWeight: '600', textAlign: 'center', color: Ink.strong },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: s(28) },
  choice: { alignItems: 'center', gap: s(4), minWidth: s(56) },
  text: { ...Type.note, color: Ink.muted },
});
