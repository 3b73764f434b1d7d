import { SorvaneAi } from '@/net/aiClient';

/** What the AI service says of a spoken or written answer; "NA" where it has nothing to say. */
export interface AnswerFeedback {
  /** 0 to 100. */
  score: number | 'NA';
  improved_version: string;
  feedback: string;
  Explanation?: string;
}

interface AnswerToGrade {
  level: string;
  ref_answer?: string;
  user_answer: string;
  /** What the task was, by the first of these that applies. */
  picture?: boolean;
  example?: string;
  ask?: string;
  outline?: string;
  customize?: string;
}

const PICTURE =
  'Describing a picture(The content of Response needs to be consistent with the reference answer).';

function taskText({ picture, example, ask, outline, customize = '' }: AnswerToGrade): string {
  if (picture && example) return `${PICTURE}  Example sentence: ${example}`;
  if (picture && ask) return 'Answer questions based on the picture(consistent with the reference answer).';
  if (picture) return PICTURE;
  if (example) return `Example sentence：${example}`;
  if (outline) return `Complete the outline: ${outline}`;
  return ask ? `Respond to Conversation: ${ask}` : customize;
}

/** Fails when the service gives no grade, also when the pupil doesn't want an AI service to read the answer. */
export async function getSorvaneAnswer(answer: AnswerToGrade): Promise<AnswerFeedback> {
  const { level, ref_answer = '', user_answer } = answer;
  const body = { level, ref_answer, user_answer, task: taskText(answer) };
  const feedback = await SorvaneAi.post<AnswerFeedback>('api/feedback/answer', body);
  if (!feedback) throw new Error('answer调用失败');
  return feedback;
}

/** A grade as it is shown, counted and kept: with 0 and empty texts where the service had nothing to say. */
export const withoutNA = (grade: AnswerFeedback) => ({
  ...grade,
  score: Number(grade.score) || 0,
  improved_version: said(grade.improved_version),
  feedback: said(grade.feedback),
});

/** What the pupil reads about an answer: the explanation or, without one, the feedback. */
export const commentOf = ({ Explanation = '', feedback = '' }: Partial<AnswerFeedback> = {}) =>
  said(Explanation) || said(feedback);

const said = (text: string) => (text === 'NA' ? '' : text);
