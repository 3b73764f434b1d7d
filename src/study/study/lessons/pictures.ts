import type { PracticeLesson } from '@/base/records';

/** Which pictures of the file storage stand for which actions. */
const actionImage: Record<string, string[]> = {
  word: [
    '听说训练',
    '单词学习',
    'study',
    'review',
    'kidStudy',
    'kidReview',
    'kidMap',
    'kidMatch',
    'match',
    'kidRecall',
    'recall',
    'spell',
    'kidSpell',
  ],
  record: ['识字训练', '阅读训练', '单词复习', 'answer', 'recite', 'kidRecite'],
  text: ['表达训练', '单词听写', 'read&cloze', 'read&mchoose', 'cloze', 'kidCloze'],
  role: ['role', 'roleNew'],
  repeat: ['repeat'],
  read: ['read&choose', 'read&answer', 'read&complete', 'understand'],
  ask: ['ask', 'kidAsk', 'kidAnswer', 'talk'],
  ipa: ['ipa', 'ipaStudy', 'ipa&choose'],
  picread: ['picRead', 'picRecite'],
  kidread: ['read', 'kidRead'],
  listen: ['listen', 'listen&choose', 'listen&answer'],
  watch: ['video', 'watch&choose', 'watch&complete'],
  // The storage spells the name this way.
  transtate: ['translate', 'kidTranslate'],
  outline: ['outline', 'summary'],
  write: ['write', 'kidWrite'],
  select: ['select', 'complete', 'kidComplete', 'sentence', 'synonym', 'kidSynonym'],
};

const pictureOf = new Map(
  Object.entries(actionImage).flatMap(([picture, tags]) => tags.map((tag) => [tag.toLowerCase(), picture])),
);

/** The picture of a task: that of its first action that has one. */
export function taskPicture({ subs }: Pick<PracticeLesson, 'subs'>): string {
  const known = subs.map(({ action }) => pictureOf.get(action.toLowerCase()));
  return `assets/study/action-${known.find(Boolean) ?? 'sent'}.png`;
}
