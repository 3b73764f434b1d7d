import { useEffect, useState } from 'react';
import { useStore } from '@/base/Store';
import { useAnnounce } from '@/ui/useAnnounce';
import type { ActivityProps } from '../activity/props';
import { useVisit } from '../activity/useVisit';
import { Quiz, type QuizRules, questionsOf, quizStatus } from './Quiz';

/** Opens an action whose questions are handed in together. The rules are read once. */
export function useQuiz<Answer, Result extends object>(
  props: ActivityProps,
  rules: QuizRules<Answer, Result>,
) {
  const view = useVisit(props, { shows: rules.asks, resumeAt: () => 0 });
  const { visit, status, content } = view;
  const [quiz] = useState(() => new Quiz(visit, rules));
  useEffect(() => quiz.open(), [quiz]);
  const drafts = useStore(quiz);
  const questions = questionsOf(view, drafts, rules);
  const progress = quizStatus(questions, drafts, rules);
  const isNew = Object.values(drafts).some(({ grade }) => grade);
  const right = questions.filter(({ grade }) => grade?.score === 100).length;
  const verdict = rules.counts ? `答对 ${right} 题，共 ${questions.length} 题` : '批改完成';
  useAnnounce(progress.isDone && isNew && verdict);
  const { answer, submit, regrade } = quiz;
  return {
    visit,
    status,
    content,
    questions,
    ...progress,
    answer,
    submit,
    regrade,
  };
}
