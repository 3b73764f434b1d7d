import type { TextbookContent } from '@/base/records';
import { Hint } from '@/practice/frame/Hint';
import { listedTip } from '@/practice/tips';

/** What helps with all questions of a content, if there is anything. */
export function ContentHint({ content }: { content?: Pick<TextbookContent, 'tips'> }) {
  const text = listedTip(content?.tips)
    .map((run) => run.content)
    .join('\n');
  return text ? <Hint text={text} /> : null;
}
