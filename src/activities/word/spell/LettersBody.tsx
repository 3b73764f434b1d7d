import { View } from 'react-native';
import { isTablet } from '@/base/device';
import { AnswerButton } from '@/practice/typing';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ground, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { chooseLetter, returnLetter } from './attempt';
import { Feedback } from './Feedback';
import { LetterTiles } from './LetterTiles';
import { Prompt } from './Prompt';
import { SpellModePicker } from './SpellModePicker';
import { SpellScroller } from './SpellScroller';
import type { SpellingProps } from './useSpelling';

/** Spelling with letter tiles. */
export function LettersBody({ spelling }: SpellingProps) {
  const { attempt, round } = spelling;
  const { tiles } = attempt;
  const used = tiles.filter((tile) => tile.used).length;
  return (
    <SpellScroller spelling={spelling}>
      <Prompt spelling={spelling} />
      {attempt.submitted ? (
        <Feedback spelling={spelling} />
      ) : (
        <>
          <View style={styles.row}>
            <SpellModePicker spelling={spelling} />
            <AnswerButton
              plain
              icon="qingkong"
              label="清空重选"
              disabled={attempt.answer.length === 0}
              onPress={round.resetAttempt}
            />
          </View>
          <AnswerBox spelling={spelling} />
          <Text style={styles.title}>
            可用字母
            {used > 0 && <Text style={styles.count}>{` · ${tiles.length - used} / ${tiles.length}`}</Text>}
          </Text>
          <LetterTiles
            attempt={attempt}
            onChoose={(position) => round.edit((open) => chooseLetter(open, position))}
          />
          <Text style={styles.help}>
            {attempt.tileDraft
              ? '切回键盘可继续编辑当前答案'
              : used > 0
                ? '点选字母加入答案，点答案中的字母退回原位'
                : '点选字母加入答案，再次点击可移除'}
          </Text>
        </>
      )}
    </SpellScroller>
  );
}

function AnswerBox({ spelling: { attempt, round, layout } }: SpellingProps) {
  const { answer, tileDraft } = attempt;
  // Room for the whole word from the start: the tiles below must not move under the finger.
  const minHeight = layout.letterRows * s(51) + s(13);
  return (
    <View style={[styles.answer, { minHeight }]}>
      {answer.length === 0 && <Text style={styles.placeholder}>按顺序点选下方字母</Text>}
      {tileDraft ? (
        <Text style={styles.letter}>{answer.join('')}</Text>
      ) : (
        answer.map((letter, i) =>
          letter.trim() ? (
            <Tap
              key={i}
              label={`退回字母 ${letter}，第 ${i + 1} 个`}
              onPress={() => round.edit((open) => returnLetter(open, i))}
              style={styles.chip}
            >
              <Text style={styles.letter}>{letter}</Text>
            </Tap>
          ) : null,
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { zIndex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  answer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    gap: s(7),
    borderRadius: s(12),
    padding: s(10),
    backgroundColor: Ground.quiet,
  },
  placeholder: { ...Type.body, color: Ink.muted },
  chip: {
    width: isTablet ? s(48) : '12%',
    minHeight: s(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: s(8),
    backgroundColor: Ground.tint,
  },
  letter: { ...Type.heading, fontWeight: '600', color: Ink.strong },
  title: { ...Type.label, fontWeight: '600', color: Ink.soft },
  count: { fontWeight: '400', color: Ink.muted },
  help: { ...Type.note, textAlign: 'center', color: Ink.muted },
});
