import { isTablet } from '@/base/device';
import { Ground, Ink, StyleSheet, s, Type } from './theme';

/** How pages and sheets that set something up lay out their groups of options. */
export const setingStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.page },
  scroll: { flex: 1 },
  scrollContent: { paddingHorizontal: s(20), paddingBottom: s(24) },
  guideTitle: { ...(isTablet ? Type.display : Type.heading), fontWeight: '600', color: Ink.strong },
  guideDesc: { ...(isTablet ? Type.title : Type.body), color: Ink.soft },
  /** A line with a setting's name, its value and a rule below. */
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    minHeight: s(48),
    paddingVertical: s(8),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Ink.line,
  },
  groupWrap: { paddingVertical: s(12) },
  groupTitle: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  groupTitleAfter: { ...Type.note, color: Ink.muted },
  groupList: { marginTop: s(12) },
});
