import { StyleSheet, s } from '../theme';

export const globalStyles = StyleSheet.create({
  page: { flex: 1 },
  scroll: { flex: 1 },
  scrollContent: { paddingHorizontal: s(20), paddingBottom: s(20) },
});
