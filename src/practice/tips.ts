import { readJson } from '@/base/json';
import { as, listOf, listOrEmpty, readFields, recordOf } from '@/base/reading';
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

const readPage = recordOf<TipsPageEntry>({
  content: listOf(recordOf<TipsRun>({ style: listOf(as.text) })),
  tts: 'text',
});

/** The `tips` of a content, when they are pages. Only those have a title of their own. */
export function pagedTips(tips?: string): PagedTips | undefined {
  const { title, content = [] } = readFields(readJson(tips), {
    title: 'text',
    content: listOrEmpty(readPage),
  });
  return title ? { title, content } : undefined;
}

/** The first tip, when they are a list: a hint for all questions. */
export function listedTip(tips?: string): TipsRun[] {
  const [first] = listOrEmpty(readPage)(readJson(tips));
  return first?.content ?? [];
}

/** The first text of the tips, or the number of the questions' film. */
export const firstTip = (tips?: string): string => String(listedTip(tips)[0]?.content || '');
