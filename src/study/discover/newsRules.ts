import type { TextStyle } from 'react-native';
import { having, listOf, readFields, recordOf } from '@/base/reading';

export interface NewsItem {
  /** The text of the badge. */
  type?: string;
  title?: string;
  badgeBg?: string;
  badgeColor?: string;
  /** Laid over the title's own style. */
  style?: TextStyle;
  /** A page of the app. */
  path?: string;
  /** A web address. */
  link?: string;
}

const readNews = listOf(
  having('title', recordOf<NewsItem>({ type: 'text', title: 'text', path: 'text', link: 'text' })),
);

export type NewsAction =
  { kind: 'internal'; path: string } | { kind: 'external'; url: string } | { kind: 'none' };

/** The operators' news file holds lists by platform, one list for all, or is a bare list. */
export function selectNewsForPlatform(config: unknown, os: string): NewsItem[] {
  const { newsByPlatform, news } = readFields(config, { newsByPlatform: 'record', news: readNews });
  return readNews(newsByPlatform?.[os]) ?? news ?? readNews(config) ?? [];
}

export function resolveNewsAction({ path, link }: NewsItem): NewsAction {
  if (path?.startsWith('/')) return { kind: 'internal', path };
  if (link) return { kind: 'external', url: link };
  return { kind: 'none' };
}
