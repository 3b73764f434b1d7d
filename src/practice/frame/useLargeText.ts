import { useWindowDimensions } from 'react-native';
import { isTablet } from '@/base/device';
import { useDuoOuterScreen } from '@/ui/page';
import { MOST_GROWTH } from '@/ui/Text';
import { ms } from '@/ui/theme';

/** In letters. The small dot between two syllables takes a third of one. */
const lengthOf = (word: string) => word.length - (2 / 3) * (word.split('·').length - 1);

/** Sizes of the texts that a page is about. They leave room on a folding phone's outer screen. */
export function useLargeText() {
  const factor = useDuoOuterScreen() ? 0.8 : 1;
  // A phone that is set to large text draws it so much larger.
  const growth = Math.min(useWindowDimensions().fontScale, MOST_GROWTH);

  /** At most `size`, and so small that no word of `text` is wider than a phone. */
  return (size: number, text = '') => {
    const longest = Math.max(...text.split(/\s+/).map(lengthOf));
    const fitted = factor * (isTablet ? size : Math.min(size, 540 / longest / growth));
    return { fontSize: ms(fitted), lineHeight: ms(1.35 * fitted) };
  };
}
