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

/** The text of the first tip, when they are a list: a hint for all questions, or the number of their film. */
export function firstTip(tips?: string): string {
  const entries = readJson<{ content?: { content?: unknown }[] }[]>(tips);
  return String((Array.isArray(entries) && entries[0]?.content?.[0]?.content) || '');
}
