import type { TextbookContent, TextbookElement } from '@/base/records';
import { type AnswerKind, judgementOf } from '@/practice/answering';
import { askForGrade, withoutNA } from '@/practice/grading';
import type { AskResult } from '@/practice/results';
import { dialogueOf, linesOf } from './dialogue';

/** The pupil's turn in the talk of an element. */
export const turnIn = (
  element: Pick<TextbookElement, 'content' | 'choices'>,
  content?: Pick<TextbookContent, 'level'>,
): AnswerKind<AskResult> => ({
  async ask(heard) {
    const [first, second] = linesOf(element);
    const path = dialogueOf(element).isAsking ? 'api/feedback/ask_question' : 'api/feedback/ask_answer';
    const feedback = await askForGrade(path, {
      level: content?.level,
      user_answer: heard,
      // Unlike for other answers, the service knows what "null" means here.
      ref_answer: element.choices?.[0]?.answer?.[0],
      task: `Q:${first} A:${second}`,
    });
    return { recognitionResult: heard, evaluationResults: withoutNA(feedback) };
  },
  read: (result) => ({ ...judgementOf(result.evaluationResults), heard: result.recognitionResult }),
});
