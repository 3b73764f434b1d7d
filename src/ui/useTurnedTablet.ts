import { useWindowDimensions } from 'react-native';
import { isTablet } from '@/base/device';

/** Whether the page is wider than high on a tablet: then it has room beside its parts, and little below them. */
export function useTurnedTablet(): boolean {
  const { width, height } = useWindowDimensions();
  return isTablet && width > height;
}
