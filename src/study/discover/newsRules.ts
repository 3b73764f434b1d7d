import type { TextStyle } from 'react-native';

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

/** What the operators' news file holds: lists by platform, one list for all, or a bare list. */
export type DiscoverConfig =
  { newsByPlatform?: Record<string, NewsItem[]> | null; news?: NewsItem[] } | NewsItem[];

export type NewsAction =
  { kind: 'internal'; path: string } | { kind: 'external'; url: string } | { kind: 'none' };

export function selectNewsForPlatform(config: DiscoverConfig | null | undefined, os: string): NewsItem[] {
  if (Array.isArray(config)) return config;
  const lists: unknown[] = [config?.newsByPlatform?.[os], config?.news];
  return (lists.find(Array.isArray) as NewsItem[] | undefined) ?? [];
}

export function resolveNewsAction({ path, link }: NewsItem): NewsAction {
  if (typeof path === 'string' && path.startsWith('/')) return { kind: 'internal', path };
  if (typeof link === 'string' && link) return { kind: 'external', url: link };
  return { kind: 'none' };
}
