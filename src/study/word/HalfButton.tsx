import { ThemedButton } from '@/ui/ThemedButton';
import { StyleSheet, s } from '@/ui/theme';
import type { UnitLesson } from '../plans/records';
import { HALVES, isLocked, type TodayWords } from './TodayWords';

interface HalfButtonProps {
  half: number;
  lesson?: UnitLesson;
  progress?: number;
  opening: boolean;
  today: TodayWords;
}

/** Opens the new words or the review. The review is locked until the new words are done; what is done can be done again. */
export function HalfButton({ half, lesson, progress = 0, opening, today }: HalfButtonProps) {
  const locked = isLocked(lesson, half);
  return (
    <ThemedButton
      icon={locked ? 'mima' : progress >= 100 ? 'shuaxin' : undefined}
      disabled={locked}
      loading={opening}
      gradientBackground={half === 1 ? ['#79A5FF', '#4A77FF'] : undefined}
      onPress={() => void today.press(half)}
      onPressDisable={locked ? today.showLocked : undefined}
      style={styles.button}
    >
      {HALVES[half]?.title}
    </ThemedButton>
  );
}

const styles = StyleSheet.create({ button: { width: '100%', maxWidth: s(180) } });
