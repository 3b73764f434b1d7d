import { card, Ink, StyleSheet, s, Type } from '@/ui/theme';

/** What the cards of a report share. */
export const cardStyles = StyleSheet.create({
  card: { ...card, padding: s(16) },
  title: { ...Type.lead, fontWeight: '600', color: Ink.soft },
  /** The one figure that a card is about. */
  total: { ...Type.display, fontWeight: '600', color: Ink.strong, fontVariant: ['tabular-nums'] },
  unit: { ...Type.label, fontWeight: '400', color: Ink.soft },
});
