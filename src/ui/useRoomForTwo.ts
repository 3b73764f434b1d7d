import { useWindowDimensions } from 'react-native';
import { isTablet } from '@/base/device';
import { s } from './theme';

/** Whether two cards of a list stand side by side: on tablets, unless another app has taken half of the screen. */
export function useRoomForTwo(): boolean {
  const { width } = useWindowDimensions();
  return isTablet && width >= s(460);
}
