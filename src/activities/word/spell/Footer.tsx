import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet } from '@/base/device';
import { KeyBoardWithBubble, UNIT } from '@/practice/typing';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { insertTypedKey } from './attempt';
import {
  FeedbackRow,
  HintButton,
  nextLabel,
  PreviousButton,
  Row,
  SoundButton,
  SubmitButton,
} from './buttons';
import { CompactBar, CompactLettersFooter } from './CompactFooter';
import type { SpellingProps } from './useSpelling';

/** The buttons at the bottom, with the drawn keyboard below them. */
export function Footer({ spelling }: SpellingProps) {
  const { mode, attempt, layout, ways, reserve, isPlaying } = spelling;
  const { bottom } = useSafeAreaInsets();
  const isCompact = layout.name === 'compact';
  if (mode === 'handwriting') return null;
  if (isCompact && mode === 'letters' && !attempt.submitted) {
    return <CompactLettersFooter spelling={spelling} />;
  }
  const isAboveKeyboard = reserve > 0 || ways.drawn;
  return (
    <View style={[styles.footer, { marginBottom: reserve }]}>
      {mode === 'letters' && !attempt.submitted && (
        <View role="status" style={styles.notice}>
          {isPlaying && (
            <>
              <IconFont name="zhengzaibofang" size={ms(14)} color={Ink.tint} />
              <Text style={styles.noticeText}>正在播放单词发音…</Text>
            </>
          )}
        </View>
      )}
      <View style={[styles.bar, { paddingBottom: isAboveKeyboard ? s(8) : Math.max(bottom, s(12)) }]}>
        {attempt.submitted ? (
          <FeedbackRow spelling={spelling} />
        ) : isCompact ? (
          <CompactBar spelling={spelling} />
        ) : (
          <InputBar spelling={spelling} />
        )}
      </View>
      {ways.drawn && <DrawnKeyboard spelling={spelling} />}
    </View>
  );
}

function DrawnKeyboard({ spelling }: SpellingProps) {
  const { round, attempt, word, canSubmit } = spelling;
  return (
    <KeyBoardWithBubble
      clickHandler={({ key }) => round.edit((open) => insertTypedKey(open, key))}
      confirmType={{
        name: attempt.submitted || !word.target ? nextLabel(spelling) : '提交',
        disable: !attempt.submitted && !canSubmit,
        background: 'linear-gradient(94deg, #16D0AE, #3BC97C)',
        click: round.submitOrAdvance,
      }}
    />
  );
}

function InputBar({ spelling }: SpellingProps) {
  const { width } = useWindowDimensions();
  // A phone that was folded after the start still counts as a tablet.
  const look = { spelling, scale: isTablet ? Math.min(UNIT, width / 400) : UNIT };
  return (
    <Row spelling={spelling}>
      <PreviousButton {...look} style={styles.previous} />
      <HintButton {...look} style={styles.small} />
      <SoundButton {...look} style={styles.small} />
      <SubmitButton {...look} style={styles.submit} />
    </Row>
  );
}

const styles = StyleSheet.create({
  footer: { backgroundColor: Ground.page },
  notice: {
    // Also while it is empty: the letters above must not move.
    height: Type.note.lineHeight + s(6),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(6),
    paddingTop: s(6),
  },
  noticeText: { ...Type.note, color: Ink.soft },
  bar: { paddingTop: s(8), paddingHorizontal: isTablet ? 0 : s(16) },
  previous: { width: s(isTablet ? 105 : 82), paddingHorizontal: 4 },
  small: { width: s(isTablet ? 88 : 52), paddingHorizontal: 2 },
  submit: isTablet ? { width: s(135) } : { flex: 1 },
});
