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

/** A word's part of speech with a "." and its meaning: those of this unit, or else those that its example shows. */
export function matchCorrectOption({ unitMeaning, base }: WordDefinition): { unit: string; meaning: string } {
  if (!unitMeaning) {
    const { pos = '', zh = '' } = readJson<WordExample>(base?.picExample).picDefinition ?? {};
    return { unit: pos, meaning: zh };
  }
  const [first, ...rest] = unitMeaning.split('.');
  return rest.length ? { unit: `${first}.`, meaning: rest.at(-1) ?? '' } : { unit: '', meaning: unitMeaning };
}

export function wordMeaning(definition: WordDefinition): string {
  if (definition.unitMeaning) return definition.unitMeaning;
  const { unit, meaning } = matchCorrectOption(definition);
  return [unit, meaning].filter(Boolean).join(' ');
}

/** Pictures and word audio count as ready unless the back end says that they aren't. */
export const isReadyFlag = (base: WordBase | undefined, flag: 'picReady' | 'audioReady'): boolean =>
  base?.[flag] !== false;

/** Each word has two pictures: 1 shows the word, 2 its example. */
export const picturePath = (pic: string | undefined, variant: 1 | 2): string =>
  pic?.replace('.webp', `${variant}.webp`) ?? '';
