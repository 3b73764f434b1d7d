import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet } from '@/base/device';
import { AnswerButton, type AnswerButtonProps, KeyBoardWithBubble } from '@/practice/typing';
import { IconFont } from '@/ui/IconFont';
import { Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { typeKey } from './attempt';
import { CompactBar, CompactLettersFooter } from './CompactFooter';
import type { SpellingProps } from './SpellPage';

/** The buttons at the bottom, with the drawn keyboard below them. */
export function Footer({ spelling }: SpellingProps) {
  const { mode, attempt, layout, ways, reserve, isPlaying } = spelling;
  const { bottom } = useSafeAreaInsets();
  const isCompact = layout.name === 'compact';
  if (mode === 'handwriting') return null;
  if (isCompact && mode === 'letters' && !attempt.submitted)
    return <CompactLettersFooter spelling={spelling} />;
  const isAboveKeyboard = reserve > 0 || ways.drawn;
  return (
    <View style={[styles.footer, { marginBottom: reserve }]}>
      {mode === 'letters' && isPlaying && !attempt.submitted && (
        <View role="status" style={styles.notice}>
          <IconFont name="zhengzaibofang" size={ms(14)} color={Ink.tint} />
          <Text style={styles.noticeText}>正在播放单词发音…</Text>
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
  const { round, attempt, isFinishing } = spelling;
  return (
    <KeyBoardWithBubble
      clickHandler={({ key }) => round.edit((open) => typeKey(open, key))}
      confirmType={{
        name: attempt.submitted ? nextLabel(spelling) : '提交',
        disable: isFinishing || (!attempt.submitted && attempt.answer.length === 0),
        background: 'linear-gradient(94deg, #16D0AE, #3BC97C)',
        click: round.submitOrAdvance,
      }}
    />
  );
}

function InputBar({ spelling }: SpellingProps) {
  const small = isTablet ? undefined : styles.small;
  return (
    <Row spelling={spelling}>
      <PreviousButton spelling={spelling} style={isTablet ? { width: s(105) } : styles.previous} />
      <HintButton spelling={spelling} style={small} />
      <SoundButton spelling={spelling} style={small} />
      <SubmitButton spelling={spelling} style={isTablet ? { width: s(135) } : styles.rest} />
    </Row>
  );
}

/** After the verdict: back, once more, or on. */
export function FeedbackRow({ spelling }: SpellingProps) {
  const { round, attempt, isFinishing, mode } = spelling;
  const isPen = mode === 'handwriting';
  const style = isTablet ? { width: s(126) } : styles.rest;
  return (
    <Row spelling={spelling}>
      <PreviousButton spelling={spelling} style={style} />
      <AnswerButton label="重新作答" onPress={round.retrySpelling} style={style} />
      <AnswerButton
        primary
        label={nextLabel(spelling)}
        accessibilityHint={attempt.correct ? undefined : '重新作答当前题'}
        icon={isPen && !isFinishing ? 'right' : undefined}
        iconAfterLabel
        disabled={isFinishing}
        onPress={() => void round.advanceWord()}
        style={style}
      />
    </Row>
  );
}

function Row({ spelling: { layout }, children }: SpellingProps & { children: ReactNode }) {
  return <View style={[styles.row, isTablet && { width: layout.contentWidth }]}>{children}</View>;
}

/** A wrong word comes once more, though its button says "next". */
export function nextLabel({ isFinishing, attempt, isLast }: SpellingProps['spelling']): string {
  if (isFinishing) return '保存中';
  return attempt.correct && isLast ? '完成' : '下一题';
}

/** Each value by itself: a button that stays the same isn't drawn again with each letter. */
type ButtonProps = SpellingProps & Pick<AnswerButtonProps, 'icon' | 'scale' | 'style'>;

export const PreviousButton = ({ spelling: { visit }, scale, style }: ButtonProps) => (
  <AnswerButton icon="left" label="上一题" onPress={visit.previous} scale={scale} style={style} />
);

export const HintButton = ({ spelling: { hintShown, round }, scale, style }: ButtonProps) => (
  <AnswerButton
    icon="a-014_tishi"
    label={hintShown && isTablet ? '收起' : '提示'}
    highlighted={hintShown}
    stacked={!isTablet}
    labelSize={isTablet ? 14 : 12}
    onPress={round.toggleHint}
    scale={scale}
    style={style}
  />
);

export const SoundButton = ({ spelling: { isPlaying, round, word }, scale, style }: ButtonProps) => (
  <AnswerButton
    icon={isPlaying ? 'pause' : 'play1'}
    label={isPlaying ? '暂停' : '播放'}
    highlighted={isPlaying}
    stacked={!isTablet}
    labelSize={isTablet ? 14 : 12}
    disabled={!word.audio}
    onPress={round.audio.toggle}
    scale={scale}
    style={style}
  />
);

export const SubmitButton = ({ spelling: { canSubmit, round }, icon, scale, style }: ButtonProps) => (
  <AnswerButton
    primary
    icon={icon}
    label="提交答案"
    disabled={!canSubmit}
    onPress={round.submitOrAdvance}
    scale={scale}
    style={style}
  />
);

const styles = StyleSheet.create({
  footer: { backgroundColor: Ground.page },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(6),
    paddingTop: s(6),
  },
  noticeText: { ...Type.note, color: Ink.soft },
  bar: { paddingTop: s(8), paddingHorizontal: isTablet ? 0 : s(16) },
  row: {
    alignSelf: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: s(9),
    ...(!isTablet && { width: '100%' }),
  },
  previous: { width: s(82), paddingHorizontal: 4 },
  small: { width: s(52), paddingHorizontal: 2 },
  rest: { flex: 1 },
});
