import { readJson } from '@/base/json';
import type {
  WordBase,
  WordDefinition,
  WordExample,
  WordForms,
  WordPronunciation,
  WordSenses,
} from './types';

export const pronunciationOf = ({ base }: WordDefinition) => readJson<WordPronunciation>(base?.pronunciation);

export const exampleOf = ({ base }: WordDefinition): Partial<WordExample['picExample']> =>
  readJson<WordExample>(base?.picExample).picExample ?? {};

export function sensesOf({ base }: WordDefinition): WordSenses {
  const senses: object = readJson<WordSenses>(base?.meanings);
  return Array.isArray(senses) ? senses : [];
}

export function formsOf({ base }: WordDefinition): WordForms {
  const { forms, family } = readJson<WordForms>(base?.forms);
  return { forms: Array.isArray(forms) ? forms : [], family: family ?? {} };
}

/** Its meaning in this unit, or else the one that its example shows. */
export function wordMeaning({ unitMeaning, base }: WordDefinition): string {
  if (unitMeaning) return unitMeaning;
  const { pos, zh } = readJson<WordExample>(base?.picExample).picDefinition ?? {};
  return [pos, zh].filter(Boolean).join(' ');
}

/** Pictures and word audio count as ready unless the back end says that they aren't. */
export const isReadyFlag = (base: WordBase | undefined, flag: 'picReady' | 'audioReady'): boolean =>
  base?.[flag] !== false;

/** Each word has two pictures: 1 shows the word, 2 its example. */
export const picturePath = (pic: string | undefined, variant: 1 | 2): string =>
  pic?.replace('.webp', `${variant}.webp`) ?? '';
