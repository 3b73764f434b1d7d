import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { AnswerButton, type AnswerButtonProps } from '@/practice/typing';
import { StyleSheet, s } from '@/ui/theme';
import type { SpellingProps } from './useSpelling';

/** After the verdict: back, once more, or on. */
export function FeedbackRow({ spelling }: SpellingProps) {
  const { round, attempt, mode } = spelling;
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
        icon={isPen ? 'right' : undefined}
        iconAfterLabel
        onPress={round.advanceWord}
        style={style}
      />
    </Row>
  );
}

/** As wide as the page's content, and wider on a narrow tablet, where the buttons need more. */
export function Row({ spelling: { layout }, children }: SpellingProps & { children: ReactNode }) {
  const most = useWindowDimensions().width - s(32);
  const width = Math.max(layout.contentWidth, Math.min(most, s(460)));
  return <View style={[styles.row, isTablet && { width }]}>{children}</View>;
}

/** A wrong word comes once more, though its button says "next". */
export const nextLabel = ({ attempt, isLast }: SpellingProps['spelling']) =>
  attempt.correct && isLast ? '完成' : '下一题';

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

export const SubmitButton = ({ spelling: { canSubmit, round, word }, icon, scale, style }: ButtonProps) => (
  <AnswerButton
    primary
    icon={icon}
    label={word.target ? '提交答案' : '下一题'}
    disabled={!canSubmit}
    onPress={round.submitOrAdvance}
    scale={scale}
    style={style}
  />
);

const styles = StyleSheet.create({
  row: {
    alignSelf: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: s(9),
    ...(!isTablet && { width: '100%' }),
  },
  rest: { flex: 1 },
});
