export { AnswerButtons } from './AnswerButtons';
export { AnsweredQuestion, QuestionPictures } from './AnsweredQuestion';
export { AnswerPage } from './AnswerPage';
export { AnswerResult } from './AnswerResult';
export { HeardAnswer } from './HeardAnswer';
export { type AnswerKind, answerTo, judgementOf, readSpokenAnswer } from './kind';
export { askedTask, questionOf, referenceOf, taskOf } from './question';
export { answerRules, cupsFor } from './rules';
export { useGradedAnswer } from './useGradedAnswer';
