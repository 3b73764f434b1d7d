import { View } from 'react-native';
import { MyButton } from '@/practice/frame/MyButton';
import { PracticeFooter } from '@/practice/frame/PracticeFooter';
import { AnswerButton } from '@/practice/typing';
import { IconTap } from '@/ui/IconTap';
import { StyleSheet } from '@/ui/theme';
import { undoLetter } from './attempt';
import type { SpellingProps } from './useSpelling';

/** Five buttons above the folding phone's keyboard. */
export function CompactBar({ spelling }: SpellingProps) {
  const { visit, round, hintShown, isPlaying, word, attempt } = spelling;
  const style = styles.fifth;
  return (
    <View style={styles.bar}>
      <IconTap icon="left" label="上一题" onPress={visit.previous} style={style} />
      <IconTap
        icon={hintShown ? 'idea' : 'a-014_tishi'}
        label={hintShown ? '收起' : '提示'}
        onPress={round.toggleHint}
        style={style}
      />
      <IconTap
        icon={isPlaying ? 'pause' : 'kaishi1'}
        label={isPlaying ? '暂停' : '播放'}
        disabled={!word.audio}
        onPress={round.audio.toggle}
        style={[style, !word.audio && styles.off]}
      />
      <IconTap icon="qingkong" label="清空" onPress={round.clearSpelling} style={style} />
      <AnswerButton
        plain
        label="提交"
        disabled={attempt.answer.length === 0}
        onPress={round.submitOrAdvance}
        style={style}
      />
    </View>
  );
}

export function CompactLettersFooter({ spelling }: SpellingProps) {
  const { visit, round, hintShown, isPlaying, word, attempt, canSubmit } = spelling;
  return (
    <PracticeFooter fullWidth centeredControls onClickLeft={visit.previous}>
      <AnswerButton primary label="提交答案" disabled={!canSubmit} onPress={round.submitOrAdvance} />
      <MyButton name={hintShown ? 'idea' : 'a-014_tishi'} onClick={round.toggleHint} />
      <MyButton name={isPlaying ? 'pause' : 'kaishi1'} disable={!word.audio} onClick={round.audio.toggle} />
      <MyButton
        name="qingkong"
        disable={attempt.answer.length === 0}
        onClick={() => round.edit(undoLetter)}
      />
    </PracticeFooter>
  );
}

const styles = StyleSheet.create({
  bar: { height: 36, flexDirection: 'row' },
  fifth: { flex: 1, minHeight: 36, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.3 },
});
