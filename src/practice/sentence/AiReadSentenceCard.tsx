import { memo } from 'react';
import { View } from 'react-native';
import { elementText } from '@/base/english/texts';
import type { TextbookElement } from '@/base/records';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { column, Ground, Ink, ms, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import type { SentenceScore } from '../results';
import { GrammarNotes } from './GrammarNotes';
import { AI_PURPLE, type Grade, gradeColors, wordColors } from './leadLook';
import { ScoredSentence } from './ScoredSentence';

interface AiReadSentenceCardProps {
  item: TextbookElement;
  /** The sentence at hand. */
  cur: boolean;
  state?: 'playing' | 'recording';
  /** How it was read just now. */
  score?: SentenceScore;
  /** How it was read before. */
  badge?: Grade;
  showZh: boolean;
}

/** A sentence of the text that the pupil is led through. */
export const AiReadSentenceCard = memo(function AiReadSentenceCard({
  item,
  cur,
  state,
  score,
  badge,
  showZh,
}: AiReadSentenceCardProps) {
  const text = elementText(item.content);
  const speaker = item.speaker || item.role;
  const english = [styles.english, cur && styles.largeEnglish];
  return (
    <View aria-current={cur} style={[styles.card, cur && styles.current]}>
      <View style={styles.texts}>
        {!!speaker && (
          <Text numberOfLines={1} style={[styles.speaker, cur && { color: Ink.muted }]}>
            {speaker}:
          </Text>
        )}
        {score ? (
          <ScoredSentence sentence={text} words={score.words} colors={wordColors} style={english} />
        ) : (
          <Text style={english}>{text}</Text>
        )}
        {showZh && !!item.zh && <Text style={[styles.chinese, cur && styles.largeChinese]}>{item.zh}</Text>}
        {showZh && cur && <GrammarNotes grammar={item.hb_grammar} keywords={item.hb_keyword} />}
      </View>
      <View style={styles.signs}>
        {state && <IconFont name={state === 'playing' ? 'sound' : 'audio'} size={ms(20)} color={AI_PURPLE} />}
        {badge && (
          <View
            role="img"
            aria-label={`等级 ${badge}`}
            style={[styles.badge, { backgroundColor: gradeColors[badge] }]}
          >
            <Text style={styles.letter}>{badge}</Text>
          </View>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    ...smallCard,
    ...column,
    flexDirection: 'row',
    gap: s(8),
    paddingHorizontal: s(16),
    paddingVertical: s(12),
    marginBottom: s(12),
  },
  current: { paddingVertical: s(20), marginBottom: s(20), backgroundColor: Ground.purple },
  texts: { flex: 1, gap: s(6) },
  speaker: { ...Type.label, fontWeight: '600', color: Ink.soft },
  /** Keeps its room, so that no word moves when a sign comes. */
  signs: { width: ms(22), alignItems: 'center' },
  badge: {
    width: ms(22),
    height: ms(22),
    borderRadius: ms(11),
    alignItems: 'center',
    justifyContent: 'center',
  },
  letter: { ...Type.note, fontWeight: '700', color: Ink.onColor },
  english: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  largeEnglish: { ...Type.heading, fontWeight: '600' },
  chinese: { ...Type.label, color: Ink.muted },
  largeChinese: { ...Type.lead, color: Ink.soft },
});
