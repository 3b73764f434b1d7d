import type { ContentSegment, ElementChoice } from '@/base/records';

/** The places of the right options, or "any" where nothing that can be chosen is wrong. */
export type RightOptions = readonly number[] | 'any';

export const isRight = (place: number, right: RightOptions) => right === 'any' || right.includes(place);

/** The mark that an option gets once the answer is known. */
export function markOf(place: number, chosen: number | undefined, right?: RightOptions) {
  if (!right) return undefined;
  if (place === chosen) return isRight(place, right) ? 'right' : 'wrong';
  return right !== 'any' && right.includes(place) ? 'right' : undefined;
}

/** An option is a text, or a list of runs of which the first one counts. */
export const optionTexts = ({ options = [] }: Pick<ElementChoice, 'options'> = {}) =>
  options.map((option) => String((typeof option === 'object' ? option[0]?.content : option) ?? ''));

/** The places of the right options. Where only one can be right, it is the first. */
export const rightPlaces = ({ answer = [] }: Pick<ElementChoice, 'answer'> = {}): number[] =>
  (answer as unknown[]).filter((place) => typeof place === 'number');

/** The first right place. A question that is left open has -1 there: whatever was chosen is right. */
export function rightOrOpen(choice?: Pick<ElementChoice, 'answer'>): RightOptions {
  const [first = Number.NaN] = rightPlaces(choice);
  return first === -1 ? 'any' : [first];
}

/** A question that may take several lines. */
export const wholeQuestion = (content: string | ContentSegment[] = '') =>
  typeof content === 'string' ? content : content.map((run) => run.content).join('\n');

/** The text of a question: that of its first run. */
export const questionText = (content?: string | ContentSegment[]) =>
  typeof content === 'string' ? content : (content?.[0]?.content ?? '');
