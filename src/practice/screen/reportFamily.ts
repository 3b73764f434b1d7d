import { textDictationActions } from '../actions';

export type ReportFamily = 'word' | 'topic' | 'free' | 'other';

// biome-ignore format: one list for each family
const families: Record<Exclude<ReportFamily, 'other'>, readonly string[]> = {
  word: [
    'study', 'kidStudy', 'review', 'kidReview', 'kidMap', 'map', 'recall', 'kidRecall', 'spell', 'kidSpell',
    'match', 'kidMatch', 'ipa', 'ipaStudy', 'ipa&choose',
  ],
  topic: [
    'answer', 'kidAnswer', 'watch&choose', 'listen&answer', 'listen&choose', 'read&choose', 'read&answer',
    'complete', 'select', 'translate', 'ask', 'listen', 'cloze', 'make', 'aiRead', ...textDictationActions,
  ],
  free: ['kidRead', 'role', 'roleNew', 'recite', 'picRead'],
};

/** Which report a lesson ends with, by its current action. */
export function reportFamily(action = ''): ReportFamily {
  const isAction = (name: string) => name.toLowerCase() === action.toLowerCase();
  return (['word', 'topic', 'free'] as const).find((family) => families[family].some(isAction)) ?? 'other';
}
