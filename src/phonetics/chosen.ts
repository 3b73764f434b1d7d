import { readParams } from '@/base/routeParams';
import { filterPhoneText, findPhoneme, type IpaPhonemeEntry } from './entries';
import { NOT_SAID, type SaidPhoneme } from './said';

export interface ChosenPhoneme {
  entry: IpaPhonemeEntry;
  /** The score that the page before had for it, if there was one. */
  said: SaidPhoneme;
}

/** The phonemes that a page was opened with, a list or its JSON text, in their order; all when it names none. */
export function choosePhonemes(entries: IpaPhonemeEntry[], curPhonemes: unknown): ChosenPhoneme[] {
  const chosen = readPhones(curPhonemes).flatMap((phone) => {
    const { Phone, PronAccuracy = '' } = readParams(phone, { Phone: 'text', PronAccuracy: 'text' });
    const entry = findPhoneme(entries, filterPhoneText(Phone));
    const score = Number.parseInt(PronAccuracy, 10);
    return entry ? { entry, said: { ...NOT_SAID, score: Number.isNaN(score) ? -1 : score } } : [];
  });
  return chosen.length > 0 ? chosen : entries.map((entry) => ({ entry, said: NOT_SAID }));
}

function readPhones(curPhonemes: unknown): unknown[] {
  try {
    const phones = typeof curPhonemes === 'string' ? JSON.parse(curPhonemes) : curPhonemes;
    return Array.isArray(phones) ? phones : [];
  } catch (error) {
    console.warn('parse curPhonemes error', error);
    return [];
  }
}
