import { readJson } from '@/base/json';
import type { TipsRun } from './RenderAutomation';

/** Pages of explanation that come before the questions. */
export interface PagedTips {
  title: string;
  content: TipsPageEntry[];
}

export interface TipsPageEntry {
  content?: TipsRun[];
  /** Read aloud when the page opens: a place in the file storage. */
  tts?: string;
}

/** The `tips` of a content, when they are pages. Only those have a title of their own. */
export function pagedTips(tips?: string): PagedTips | undefined {
  const { title, content } = readJson<PagedTips>(tips);
  return title ? { title, content: Array.isArray(content) ? content : [] } : undefined;
}

/** The first tip, when they are a list: a hint for all questions. */
export function listedTip(tips?: string): TipsRun[] {
  const entries = readJson<{ content?: TipsRun[] }[]>(tips);
  const runs = Array.isArray(entries) && entries[0]?.content;
  return Array.isArray(runs) ? runs : [];
}

/** The first text of the tips, or the number of the questions' film. */
export const firstTip = (tips?: string): string => String(listedTip(tips)[0]?.content || '');
