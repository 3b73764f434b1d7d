import { ScrollView, View } from 'react-native';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { AnswerField } from './AnswerField';
import { AnswerDom } from './AnswerText';
import { chooseLetter, returnLetter, tileDisplayChar } from './attempt';
import { LetterTiles } from './LetterTiles';
import { Prompt } from './Prompt';
import type { SpellingProps } from './useSpelling';

/** Spelling on the folding phone, whose screen leaves one line for the answer and one for the right one. */
export function CompactBody({ spelling }: SpellingProps) {
  const { mode, attempt, word, round, layout, measure } = spelling;
  const { submitted, correct } = attempt;
  const { unit, line } = layout;
  const isLetters = mode === 'letters';
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      scrollEnabled={isLetters}
      style={styles.scroller}
      contentContainerStyle={styles.content}
      onLayout={({ nativeEvent }) => measure('content', nativeEvent.layout.height)}
    >
      <Prompt spelling={spelling} />
      <View
        style={[styles.area, !isLetters && styles.rest]}
        onLayout={({ nativeEvent }) => !isLetters && measure('answerArea', nativeEvent.layout.height)}
      >
        <View
          style={[
            styles.line,
            isLetters
              ? { width: unit(285), height: unit(52), marginTop: unit(6), marginBottom: unit(3) }
              : {
                  width: layout.contentWidth,
                  minHeight: line.least,
                  maxHeight: line.most,
                  paddingTop: line.paddingTop,
                },
            { borderColor: submitted ? (correct ? '#3BC97C' : '#DA5742') : '#000' },
          ]}
        >
          {isLetters ? (
            <ChosenLetters spelling={spelling} />
          ) : (
            <AnswerField spelling={spelling} style={styles.field} />
          )}
          {!isLetters && correct && (
            <View style={styles.over}>
              <AnswerDom
                numberOfLines={1}
                {...attempt}
                {...word}
                fontSize={layout.drawnFont(word.reference.length)}
              />
            </View>
          )}
        </View>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.target}>
          {submitted && (!isLetters || !correct) ? word.target : ''}
        </Text>
      </View>
      {isLetters && (
        <LetterTiles
          attempt={attempt}
          onChoose={(position) => round.edit((open) => chooseLetter(open, position))}
          gridStyle={{ width: '90%', gap: unit(12) }}
          tileStyle={{ width: unit(50), height: unit(42), borderRadius: unit(10) }}
        />
      )}
    </ScrollView>
  );
}

/** Each letter goes back with a tap. After a wrong answer they show which of them stand in their place. */
function ChosenLetters({ spelling: { attempt, word, round } }: SpellingProps) {
  const { answer, submitted, correct } = attempt;
  if (correct) return <AnswerDom numberOfLines={1} {...attempt} {...word} fontSize={ms(30)} />;
  const wanted = Array.from(word.target.replace(/\s/g, ''), tileDisplayChar);
  const colorOf = (letter: string, i: number) =>
    tileDisplayChar(letter) === wanted[i] ? Ink.tint : Ink.wrong;
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.45} style={styles.letters}>
      {answer.map((letter, i) => (
        <Text
          key={i}
          onPress={() => round.edit((open) => returnLetter(open, i))}
          style={{ color: submitted ? colorOf(letter, i) : Ink.strong }}
        >
          {letter}
        </Text>
      ))}
    </Text>
  );
}

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', paddingTop: s(8) },
  area: { alignItems: 'center' },
  rest: { flex: 1 },
  line: { justifyContent: 'center', borderBottomWidth: 2.5 },
  field: { textAlign: 'center' },
  over: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'none' },
  target: { ...Type.heading, minHeight: ms(32), color: Ink.soft },
  letters: { fontSize: ms(30), fontWeight: '600', textAlign: 'center' },
});
