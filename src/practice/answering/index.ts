export { AnsweredQuestion } from './AnsweredQuestion';
export { AnswerResult } from './AnswerResult';
export { questionOf, referenceOf, taskOf } from './question';
export { useGradedAnswer } from './useGradedAnswer';
