import { ModePicker } from '@/practice/typing';
import type { SpellingProps } from './useSpelling';

/** From letters to what else this screen offers, and back. */
export function SpellModePicker({ spelling: { mode, round, layout } }: SpellingProps) {
  const isTurned = layout.name === 'turnedTablet';
  return (
    <ModePicker
      mode={mode}
      modes={['letters', isTurned ? 'handwriting' : 'keyboard']}
      onSelect={round.selectInputMode}
      switchLabel={isTurned ? '切换手写或字母输入' : '切换键盘或字母输入'}
    />
  );
}
