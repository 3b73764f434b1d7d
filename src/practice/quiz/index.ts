export { choiceRules } from './choiceRules';
export { PassageButton } from './PassageButton';
export type { Grade, QuizQuestion, QuizRules } from './Quiz';
export { QuizPage } from './QuizPage';
export { useQuiz } from './useQuiz';
