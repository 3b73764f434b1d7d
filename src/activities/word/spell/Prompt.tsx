import { ScrollView, View } from 'react-native';
import { isTablet } from '@/base/device';
import { getFileUrl } from '@/base/files';
import { MyImage } from '@/practice/frame/MyImage';
import { NoPicCard } from '@/practice/word/NoPicCard';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { SpellingProps } from './useSpelling';

/** Letters of a sentence that would hide its Chinese on a small phone. */
const LONG = 45;

/** What the pupil spells by: a picture, a card, or a sentence with a gap. */
export function Prompt({ spelling }: SpellingProps) {
  const { word, layout, mode, hintShown, attempt } = spelling;
  const { meaning, sentence, translation } = word;
  const { card, picture, name } = layout;
  if (word.mode === 'image') {
    // Where the answer is judged in cards, the meaning stands in one of them.
    const isInCard = attempt.submitted && name === 'tablet' && mode === 'keyboard';
    const isShown = hintShown || (isTablet && attempt.submitted);
    return (
      <View style={styles.place}>
        <MyImage
          fitOriginalRatio
          src={getFileUrl(word.picture)}
          width={picture.width}
          height={picture.height}
        />
        {!!meaning && isShown && !isInCard && (
          <Text numberOfLines={2} adjustsFontSizeToFit minimumFontScale={0.5} style={styles.caption}>
            {meaning}
          </Text>
        )}
      </View>
    );
  }
  if (word.mode === 'audio')
    return hintShown && !!meaning && <NoPicCard adaptive {...card} meaning={meaning} />;

  const lines = [meaning, hintShown && translation !== meaning.trim() && translation].filter(Boolean);
  if (name !== 'phone') {
    const isNatural = mode === 'handwriting';
    return (
      <NoPicCard
        {...card}
        adaptive={isNatural ? 'natural' : true}
        sentence={sentence}
        meaning={lines.join('\n')}
        spellingExample={isTablet}
      />
    );
  }
  return (
    <ScrollView
      key={sentence}
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      style={[styles.example, { maxHeight: layout.example }]}
      contentContainerStyle={styles.lines}
    >
      {!!sentence && <Text style={[styles.sentence, sentence.length > LONG && Type.lead]}>{sentence}</Text>}
      {lines.map((line, i) => (
        <Text key={i} style={styles.line}>
          {line}
        </Text>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center' },
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderBottomLeftRadius: s(8),
    borderBottomRightRadius: s(8),
    paddingHorizontal: s(12),
    paddingVertical: s(6),
    ...Type.body,
    textAlign: 'center',
    color: Ink.onColor,
    backgroundColor: 'rgba(17, 24, 28, 0.6)',
  },
  example: { flexGrow: 0, borderRadius: s(12), backgroundColor: '#EAF8F0' },
  lines: { gap: s(4), paddingHorizontal: s(16), paddingVertical: s(8) },
  sentence: { ...Type.heading, fontWeight: '600', color: Ink.strong },
  line: { ...Type.body, color: Ink.soft },
});
