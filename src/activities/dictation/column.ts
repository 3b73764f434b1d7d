import { isTablet } from '@/base/device';
import { StyleSheet, s } from '@/ui/theme';

/** How wide the page's contents and its buttons are. */
export const columnOf = (isTurnedTablet: boolean) => [styles.column, isTurnedTablet && styles.wide];

const styles = StyleSheet.create({
  column: {
    alignSelf: 'center',
    width: isTablet ? '78%' : '100%',
    maxWidth: isTablet ? 680 : 480,
    paddingHorizontal: isTablet ? 0 : s(20),
  },
  wide: { width: '80%', maxWidth: 970 },
});
