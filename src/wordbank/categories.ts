import { Colors } from '@/ui/theme';
import type { LedgerCategory } from './overview';

interface Category {
  category: LedgerCategory;
  title: string;
  about: string;
  color: string;
}

/** The counts of the word bank, from the words that are known best. */
export const categories: Category[] = [
  { category: 'confirmed', title: '已掌握', about: '会听、会认，也拼得出', color: Colors.light.tint },
  { category: 'pending', title: '待拼写', about: '学过了，还没有拼写过', color: Colors.light.gold },
  { category: 'unskilled', title: '不熟练', about: '还没拼熟，再练一练更牢', color: Colors.light.purple },
  { category: 'regressed', title: '快忘了', about: '最近拼错了，该复习了', color: Colors.light.red },
];

/** The category that a link names; without one it is that of the words that are known. */
export function categoryOf(type?: string): Category {
  const [confirmed, ...others] = categories as [Category, ...Category[]];
  return others.find(({ category }) => category === type) ?? confirmed;
}
