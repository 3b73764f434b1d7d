import { isTablet } from '@/base/device';
import { Ground, Ink, StyleSheet, s, Type } from './theme';

/** How pages and sheets that set something up lay out their groups of options. */
export const setingStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.page },
  scroll: { flex: 1 },
  scrollContent: { paddingHorizontal: s(20), paddingBottom: s(24) },
  guideTitle: { ...(isTablet ? Type.display : Type.heading), fontWeight: '600', color: Ink.strong },
  guideDesc: { ...(isTablet ? Type.title : Type.body), color: Ink.soft },
  groupWrap: { paddingVertical: s(12) },
  groupTitle: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  groupTitleAfter: { ...Type.note, color: Ink.muted },
  groupList: { marginTop: s(12) },
});
