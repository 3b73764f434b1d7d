import { isTablet } from '@/base/device';
import type { ActivityViews } from '@/practice/screen/views';
import { lazyPage } from '../lazyPage';

const ipaStudy = lazyPage(async () => (await import('@/activities/ipa/IpaStudy')).IpaStudy);
const spell = lazyPage(async () => (await import('@/activities/word/spell/Spell')).Spell);
const textDictation = lazyPage(
  async () => (await import('@/activities/dictation/TextDictation')).TextDictation,
);
const textReader = lazyPage(async () => (await import('@/reader/TextReader')).TextReader);
const role = lazyPage(async () => (await import('@/roleplay/role/Role')).Role);

/** The view of each action, by its exact name. Each is a download of its own in the browser. */
export const activityViews: ActivityViews = {
  study: lazyPage(async () => (await import('@/activities/word/study/WordStudy')).WordStudy),
  spell,
  kidSpell: spell,
  cloze: lazyPage(async () => (await import('@/activities/grammar/Cloze')).Cloze),
  complete: lazyPage(async () => (await import('@/activities/grammar/Complete')).Complete),
  select: lazyPage(async () => (await import('@/activities/grammar/Select')).Select),
  textDictation,
  kidTextDictation: textDictation,
  answer: lazyPage(async () => (await import('@/activities/speaking/Answer')).Answer),
  kidAnswer: lazyPage(async () => (await import('@/activities/speaking/KidAnswer')).KidAnswer),
  ask: lazyPage(async () => (await import('@/activities/speaking/Ask')).Ask),
  translate: lazyPage(async () => (await import('@/activities/speaking/Translate')).Translate),
  make: lazyPage(async () => (await import('@/activities/speaking/make/Make')).Make),
  'listen&answer': lazyPage(async () => (await import('@/activities/listening/ListenAnswer')).ListenAnswer),
  'listen&choose': lazyPage(async () => (await import('@/activities/listening/ListenChoose')).ListenChoose),
  'watch&choose': lazyPage(async () => (await import('@/activities/video/WatchChoose')).WatchChoose),
  'read&choose': lazyPage(async () =>
    isTablet
      ? (await import('@/activities/reading/ReadChoosePad')).ReadChoosePad
      : (await import('@/activities/reading/ReadChoose')).ReadChoose,
  ),
  'read&answer': lazyPage(async () =>
    isTablet
      ? (await import('@/activities/reading/ReadAnswerPad')).ReadAnswerPad
      : (await import('@/activities/reading/ReadAnswer')).ReadAnswer,
  ),
  video: lazyPage(async () => (await import('@/activities/video/PracticeVideoPage')).PracticeVideoPage),
  kidStudy: lazyPage(async () => (await import('@/activities/word/study/KidStudy')).KidStudy),
  review: lazyPage(async () => (await import('@/activities/word/review/Review')).Review),
  kidReview: lazyPage(async () => (await import('@/activities/word/review/KidReview')).KidReview),
  recall: lazyPage(async () => (await import('@/activities/word/recall/Recall')).Recall),
  kidRecall: lazyPage(async () => (await import('@/activities/word/recall/KidRecall')).KidRecall),
  match: lazyPage(async () => (await import('@/activities/word/match/Match')).Match),
  kidMatch: lazyPage(async () => (await import('@/activities/word/match/KidMatch')).KidMatch),
  map: lazyPage(async () => (await import('@/activities/word/match/KidMap')).KidMap),
  kidMap: lazyPage(async () => (await import('@/activities/word/match/KidMap')).KidMap),
  ipa: ipaStudy,
  ipaStudy,
  'ipa&choose': lazyPage(async () => (await import('@/activities/ipa/IpaChoose')).IpaChoose),
  aiRead: lazyPage(async () => (await import('@/activities/readaloud/aiRead/AiRead')).AiRead),
  read: textReader,
  newread: textReader,
  listen: lazyPage(async () => (await import('@/activities/readaloud/listen/Listen')).Listen),
  kidRead: lazyPage(async () => (await import('@/activities/readaloud/kidRead/KidRead')).KidRead),
  recite: lazyPage(async () => (await import('@/activities/readaloud/recite/Recite')).Recite),
  picRead: lazyPage(async () => (await import('@/activities/readaloud/picRead/PicRead')).PicRead),
  role,
  roleNew: role,
};
