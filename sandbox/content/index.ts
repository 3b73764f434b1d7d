import type {
  StartingPlan,
  Strategy,
  SuggestedBook,
  SuggestedPlan,
  TeachingMaterial,
  Textbook,
  TextbookContent,
  Unit,
  WordDefinition,
} from './types.ts';

export type * from './types.ts';

export const teachingMaterials: TeachingMaterial[] = [];
/** Every book of every series, in catalogue order. */
export const textbooks: Textbook[] = [];
/** By content id. */
export const contents: Record<number, TextbookContent> = {};
/** By the word as the contents spell it. */
export const words: Record<string, WordDefinition> = {};
/** What the learning of a word book can follow. */
export const strategies: Strategy[] = [];
export const suggestedBooks: SuggestedBook[] = [];
export const suggestedPlans: { text: string; plans: SuggestedPlan[] } = { text: '', plans: [] };
export const startingPlans: StartingPlan[] = [];

/** Takes the number of a learning strategy (11 or 12) off a book id; other ids stay. */
export function plainBookId(tbId: number): number {
  const text = String(tbId);
  return text.length > 6 && /^1[12]/.test(text) ? Number(text.slice(2)) : tbId;
}

export function findBook(tbId: number): Textbook | undefined {
  const plain = plainBookId(tbId);
  return textbooks.find((book) => book.tbId === plain);
}

/** Takes a unit id with or without the strategy in front. */
export function findUnit(tbuId: number): Unit | undefined {
  return findBook(Math.floor(tbuId / 100))?.units[(tbuId % 100) - 1];
}
