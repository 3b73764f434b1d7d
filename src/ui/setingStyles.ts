import { isTablet } from '@/base/device';
import { Colors, hexAlpha, ms, StyleSheet, s } from './theme';

/** How pages and sheets that set something up lay out their groups of options. */
export const setingStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  scroll: { flex: 1 },
  scrollContent: { paddingHorizontal: s(20), paddingBottom: s(24) },
  guideTitle: {
    fontSize: ms(isTablet ? 24 : 20),
    lineHeight: ms(isTablet ? 34 : 28),
    fontWeight: '600',
    color: Colors.light.text,
  },
  guideDesc: {
    fontSize: ms(isTablet ? 18 : 15),
    lineHeight: ms(isTablet ? 28 : 23),
    color: hexAlpha(Colors.light.text, 0.6),
  },
  groupWrap: { paddingVertical: s(12) },
  groupTitle: {
    fontSize: ms(16),
    lineHeight: ms(22),
    fontWeight: '600',
    color: Colors.light.text,
  },
  groupTitleAfter: { fontSize: ms(13), lineHeight: ms(18), color: hexAlpha(Colors.light.text, 0.5) },
  groupList: { marginTop: s(12) },
});
