import { column, s, smallCard } from '@/ui/theme';

/** The box of an entry in a notebook. */
export const entryBox = {
  ...smallCard,
  ...column,
  flexDirection: 'row',
  alignItems: 'center',
  gap: s(12),
  padding: s(16),
  marginBottom: s(12),
} as const;
