import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { type RecallExampleToken, recallExampleGroups, recallExampleTokens } from './exampleTokens';

/** A space that keeps its width where it stands alone. */
const SPACE = '\u00a0';

interface GapSentenceProps {
  /** With the words to say between "**" marks. */
  text: string;
  /** Fills the gaps once the words were said. */
  score?: number;
}

/** An example sentence whose words to say are left out. */
export function GapSentence({ text, score }: GapSentenceProps) {
  const tokens = recallExampleTokens(text);
  const spoken = tokens.map((token) => (token.target && score === undefined ? '…' : token.text)).join('');
  return (
    <View accessible aria-label={spoken} style={styles.sentence}>
      {recallExampleGroups(tokens).map((group, g) => (
        <View key={g} style={styles.group}>
          {group.map((token, t) =>
            token.target ? (
              <Gap key={t} {...token} score={score} />
            ) : (
              <Text key={t} style={styles.text}>
                {token.text.trim() || SPACE}
              </Text>
            ),
          )}
        </View>
      ))}
    </View>
  );
}

function Gap({ text, hint, score }: RecallExampleToken & { score?: number }) {
  const look =
    score === undefined ? undefined : score >= 85 ? looks.good : score >= 60 ? looks.fair : looks.weak;
  return (
    <View style={[styles.gap, look ? { borderBottomColor: look.color } : styles.empty]}>
      <Text style={[styles.text, look]}>{look ? text : hint}</Text>
    </View>
  );
}

const looks = {
  good: { color: '#3BC97C' },
  fair: { color: '#F5D35C' },
  weak: { color: '#FF8684', textDecorationLine: 'line-through' },
} as const;

const styles = StyleSheet.create({
  sentence: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: s(6) },
  group: { flexDirection: 'row' },
  text: { ...Type.heading, fontWeight: '600', color: Ink.strong },
  gap: { borderBottomWidth: 1, borderBottomColor: Ink.strong },
  empty: { width: s(65) },
});
