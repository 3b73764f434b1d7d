import type { TeacherChatEntry } from './TeacherChat';

/** The question that the pupil talks about with the AI teacher. */
export interface TeacherQuestion {
  /** The question as the pupil saw it. */
  question: string;
  /** The pupil's answer: recognised speech, typed text or the chosen option. */
  answer: string;
  reference?: string;
  /** The content's explanation, or the feedback that the pupil has already read. */
  explain?: string;
  /** The title of the exercise, which says what to do. */
  ctitle?: string;
  tips?: string;
  options?: string[];
}

/** One turn of the pupil, with all that was said before it. */
export interface TeacherFeedbackRequest {
  question: string;
  student_answer: string;
  /** JSON text of the talk: who spoke, and what. */
  dialog: string;
  /** JSON text. */
  options?: string;
  explain?: string;
  /** The reference answer. */
  answer?: string;
}

export function teacherRequest(
  question: TeacherQuestion,
  entries: TeacherChatEntry[],
): TeacherFeedbackRequest {
  const { ctitle, tips, options, explain, reference } = question;
  const title = ctitle ? `${ctitle}: ` : '';
  const hint = tips ? `(tips:${tips}): ` : '';
  return {
    question: title + hint + question.question,
    student_answer: question.answer,
    dialog: dialogText(entries),
    ...(options?.length && { options: JSON.stringify(options) }),
    ...(explain && { explain }),
    ...(reference && { answer: reference }),
  };
}

/** JSON text of the talk: who spoke, and what. */
export const dialogText = (entries: TeacherChatEntry[]) => JSON.stringify(entries.map(dialogTurn));

function dialogTurn(entry: TeacherChatEntry) {
  if ('user' in entry) return ['user', entry.user];
  return ['ai', 'ai' in entry ? entry.ai : JSON.stringify(entry)];
}
