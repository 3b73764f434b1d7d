import type { TextStyle } from 'react-native';
import { elementText } from '@/base/english/texts';
import { readJson } from '@/base/json';
import type { SentenceScore } from '@/practice/results';
import { scoredSegments } from '@/practice/sentence/score';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, Type } from '@/ui/theme';
import type { AnswerCardData, CardFace } from './types';
import { readBands, verdictOf } from './verdicts';

/** A sentence that was read aloud. */
export function listen({ item, result, score, audio }: AnswerCardData): CardFace {
  const { words = [] } = readJson<SentenceScore>(result);
  const total = Number(score) || 0;
  return {
    verdict: verdictOf(total, readBands),
    badge: total,
    body: (
      <Text style={styles.sentence}>
        {scoredSegments(elementText(item.content), words).map(({ text, accuracy }, i) => (
          <Text key={i} style={lookOf(accuracy)}>
            {text}
          </Text>
        ))}
      </Text>
    ),
    recording: audio,
  };
}

/** What stands between the words has no accuracy. Misread words can be told without colours, too. */
function lookOf(accuracy = 60): TextStyle {
  if (accuracy >= 90) return { color: '#59C48A' };
  if (accuracy >= 60) return { color: Ink.strong };
  return accuracy > 0 ? { color: '#FF8684', textDecorationLine: 'underline' } : { color: Ink.faint };
}

const styles = StyleSheet.create({ sentence: { ...Type.title, fontWeight: '600' } });
