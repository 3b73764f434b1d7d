import type { TextbookElement } from '@/base/records';

/** Two lines of which the pupil says one. */
export interface Dialogue {
  /** Whether the pupil asks the question; otherwise it is to be answered. */
  isAsking: boolean;
  /** The pupil's line, with "_" where something is to be said. */
  own: string;
  partner: string;
}

export const linesOf = ({ content }: Pick<TextbookElement, 'content'>) =>
  typeof content === 'string' ? [content] : content.map((run) => run.content);

export function dialogueOf(element: Pick<TextbookElement, 'content'>): Dialogue {
  const [first = '', second = ''] = linesOf(element);
  return first.includes('_')
    ? { isAsking: true, own: first, partner: second }
    : { isAsking: false, own: second, partner: first };
}

/** What stands in the pupil's bubble until something is said: what to do, and the line around its gaps. */
export function emptyTurn({ isAsking, own }: Pick<Dialogue, 'isAsking' | 'own'>) {
  const label = isAsking ? 'Ask' : 'answer';
  if (own === '_') return { label };
  if (/^_ ?\?$/.test(own)) return { label: isAsking ? 'Ask?' : 'answer ?' };
  return { label, line: own };
}
