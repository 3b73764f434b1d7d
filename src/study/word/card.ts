import { Radius, s, shadow } from '@/ui/theme';

/** The white ground that the parts of the page lie on. */
export const card = {
  padding: s(16),
  borderRadius: s(Radius.big),
  backgroundColor: '#fff',
  ...shadow('rgba(30, 90, 70, 0.08)', 0, 2, 12),
};
