import type { ContentSegment, TextbookContent, TextbookElement } from '@/base/records';

/** Introduces the run that shows how to answer. */
const EXAMPLE = 'Example';

export const runsOf = ({ content }: Pick<TextbookElement, 'content'>): ContentSegment[] =>
  typeof content === 'string' ? [{ type: 'text', content }] : content;

const isText = ({ type }: ContentSegment) => type === 'text';
export const isLabel = ({ style = [] }: ContentSegment) => style.includes('tag');

/** What the AI service needs to know of a question. */
export function taskOf(element: Pick<TextbookElement, 'content'>) {
  const runs = runsOf(element);
  const example = runs.findIndex(({ content }) => content === EXAMPLE);
  return {
    ask: runs.find((run) => isText(run) && run.content !== EXAMPLE)?.content ?? '',
    picture: runs.some(({ type }) => type === 'pic'),
    example: example < 0 ? '' : (runs[example + 1]?.content ?? ''),
  };
}

/** The question itself, without its labels. */
export const questionOf = (element: Pick<TextbookElement, 'content'>) =>
  runsOf(element).find((run) => isText(run) && !isLabel(run))?.content ?? '';

/** The expected answer, if there is one: contents write "null" for none. */
export function referenceOf({ choices }: Pick<TextbookElement, 'choices'>): string | undefined {
  const reference = choices?.[0]?.answer?.[0];
  return reference === undefined || reference === 'null' ? undefined : String(reference);
}

/** What the AI teacher needs to know; the remark is what the pupil has already read. */
export const askedTask = (
  element: Pick<TextbookElement, 'content' | 'choices'>,
  content?: Pick<TextbookContent, 'ctitle'>,
  grade?: { comment?: string },
) => ({
  ctitle: content?.ctitle,
  question: questionOf(element),
  reference: referenceOf(element),
  explain: grade?.comment,
});
