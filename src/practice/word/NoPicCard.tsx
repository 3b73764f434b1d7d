import { type ReactNode, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s } from '@/ui/theme';

interface NoPicCardProps {
  word?: string;
  sentence?: string;
  meaning?: string;
  /** The card's size; in the adaptive mode `height` is the largest that it takes. */
  width?: number;
  height?: number;
  large?: boolean;
  /** Scrolls what is too long for a card of fixed size, in place of cutting it. */
  scrollable?: boolean;
  /** True fits the card to its content up to a height, "natural" without a limit. */
  adaptive?: boolean | 'natural';
  /** The look of the sentence that a spelling starts from. */
  spellingExample?: boolean;
}

/** Stands in the place of a word's picture. */
export function NoPicCard({ width, height, adaptive = false, scrollable = false, ...texts }: NoPicCardProps) {
  const window = useWindowDimensions();
  const isCut = !adaptive && !scrollable;
  const content = <Texts {...texts} isCut={isCut} gap={s(adaptive ? 8 : 14)} />;
  const cardWidth = width ?? 0.9 * window.width;

  if (adaptive === true) {
    const largest = Math.max(1, height ?? 0.28 * window.height);
    const { word = '', sentence = '', meaning = '' } = texts;
    return (
      <AdaptiveCard
        text={`${word}\n${sentence}\n${meaning}`}
        width={cardWidth}
        largest={largest}
        style={texts.spellingExample && styles.example}
      >
        {content}
      </AdaptiveCard>
    );
  }
  if (adaptive === 'natural') {
    return (
      <View
        style={[styles.card, styles.fitted, { width: cardWidth }, texts.spellingExample && styles.example]}
      >
        {content}
      </View>
    );
  }

  const cardHeight = height ?? 0.5 * window.width;
  const isWide = isTablet && window.width > window.height;
  const factor = isWide ? Math.min(1, window.height / 3 / cardHeight) : 1;
  const size = { width: cardWidth * factor, height: cardHeight * factor };
  const middle = [styles.middle, !!texts.word && styles.centered];
  return scrollable ? (
    <View style={[styles.card, size]}>
      <ScrollView nestedScrollEnabled contentContainerStyle={[styles.scrolled, middle]}>
        {content}
      </ScrollView>
    </View>
  ) : (
    <View style={[styles.card, styles.fixed, size, middle]}>{content}</View>
  );
}

interface AdaptiveCardProps {
  /** All that the card says. Another text starts at its top. */
  text: string;
  width: number;
  largest: number;
  style: object | undefined | false;
  children: ReactNode;
}

/** A card as high as its content, once that has been measured at this width. */
function AdaptiveCard({ text, width, largest, style, children }: AdaptiveCardProps) {
  const [measured, setMeasured] = useState({ width: 0, height: 0 });
  const isMeasured = measured.width === width && measured.height > 0;
  return (
    <View
      style={[
        styles.card,
        style,
        { width, height: isMeasured ? Math.min(measured.height, largest) : largest },
      ]}
    >
      <ScrollView key={text} nestedScrollEnabled keyboardShouldPersistTaps="handled">
        <View
          style={styles.fitted}
          onLayout={({ nativeEvent }) => {
            const { height } = nativeEvent.layout;
            if (!isMeasured || measured.height !== height) setMeasured({ width, height });
          }}
        >
          {children}
        </View>
      </ScrollView>
    </View>
  );
}

interface TextsProps
  extends Pick<NoPicCardProps, 'word' | 'sentence' | 'meaning' | 'large' | 'spellingExample'> {
  isCut: boolean;
  gap: number;
}

function Texts({ word, sentence, meaning, large, spellingExample, isCut, gap }: TextsProps) {
  const size = large ? styles.large : styles.normal;
  return (
    <>
      {!!word && (
        <Text numberOfLines={2} adjustsFontSizeToFit style={styles.word}>
          {word}
        </Text>
      )}
      {spellingExample && !!sentence && <Text style={styles.label}>例句</Text>}
      {!!sentence && (
        <Text
          numberOfLines={isCut ? 4 : undefined}
          style={[styles.text, size, spellingExample && styles.exampleSentence]}
        >
          {sentence}
        </Text>
      )}
      {!!meaning && (
        <Text
          numberOfLines={isCut ? 2 : undefined}
          style={[
            styles.text,
            size,
            spellingExample ? styles.exampleMeaning : styles.meaning,
            !!word && styles.centeredText,
            !!(word || sentence) && { marginTop: gap },
          ]}
        >
          {meaning}
        </Text>
      )}
    </>
  );
}

const line = (fontSize: number, lineHeight = 1.5 * fontSize) => ({
  fontSize: ms(fontSize),
  lineHeight: ms(lineHeight),
});

const styles = StyleSheet.create({
  card: { alignSelf: 'center', borderRadius: s(8), overflow: 'hidden', backgroundColor: '#FBF4E6' },
  example: { borderRadius: s(12), backgroundColor: '#EAF8F0' },
  fixed: { paddingHorizontal: s(24) },
  fitted: { paddingHorizontal: s(18), paddingVertical: s(12) },
  scrolled: { flexGrow: 1, paddingHorizontal: s(24) },
  middle: { justifyContent: 'center' },
  centered: { alignItems: 'center' },
  word: { ...line(28, 38), fontWeight: 'bold', textAlign: 'center', color: '#5B4322' },
  label: { ...line(13), color: '#3BC97C', fontWeight: '600' },
  text: { color: '#5B4322' },
  normal: line(isTablet ? 20 : 17),
  large: line(20, 30),
  meaning: { fontWeight: 'bold' },
  exampleSentence: { ...line(23, 31), fontWeight: 'bold', color: Ink.strong },
  exampleMeaning: { ...line(16, 23), color: Ink.soft },
  centeredText: { textAlign: 'center' },
});
