/** Actions over a list of words: their contents hold each word as a plain text. */
export const wordType: readonly string[] = [
  'study',
  'kidStudy',
  'review',
  'kidReview',
  'kidMap',
  'ipa&choose',
  'map',
  'recall',
  'kidRecall',
  'spell',
  'kidSpell',
  'match',
  'kidMatch',
  'ipa',
  'translate',
  'make',
];

/** What pupils know an action by. */
export const actionType: Readonly<Record<string, string>> = {
  study: '单词发音',
  kidStudy: '单词发音',
  review: '句子朗读',
  kidReview: '句子朗读',
  kidMap: '听音辩词',
  map: '听音辩词',
  recall: '看图说词',
  kidRecall: '看图说词',
  spell: '单词拼写',
  kidSpell: '单词拼写',
  match: '词义配对',
  kidMatch: '词义配对',
  read: '模仿跟读',
  recite: '熟读成诵',
  textDictation: '课文默写',
  kidTextDictation: '课文默写',
  translate: '口语表达',
};

export const textDictationActions: readonly string[] = ['textDictation', 'kidTextDictation'];

/** Dictated texts are never skipped as known words. */
export const isTextDictationAction = (action: string): boolean => textDictationActions.includes(action);

/** Whether the pupil learns sounds, not words. */
export const isPhonetics = (action = ''): boolean => action === 'ipa' || action === 'ipaStudy';

const plainTextActions: readonly string[] = [...wordType, 'ipaStudy', 'role', 'roleNew'];

/** Whether the action's view reads an element's content as the text that was sent; the others get runs. */
export const keepsPlainTexts = (action: string): boolean => plainTextActions.includes(action);

const works: readonly string[] = ['recite', 'kidRead', 'picRead', 'aiRead', 'role', 'roleNew'];

/** Whether what the pupil makes is a work of its own, which others listen to. */
export const isWork = (action = ''): boolean => works.includes(action);
