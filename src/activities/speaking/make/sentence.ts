import type { TextbookContent } from '@/base/records';
import { type AnswerKind, readSpokenAnswer } from '@/practice/answering';
import { getSorvaneAnswer, withoutNA } from '@/practice/grading';
import type { MakeResult } from '@/practice/results';
import { exampleOf, type WordDefinition } from '@/practice/word/definitions';
import { withoutMarks } from '@/practice/word/MarkedText';

/** Any sentence that uses the word. */
export const sentenceWith = (
  definition: WordDefinition,
  content?: Pick<TextbookContent, 'level'>,
): AnswerKind<MakeResult> => ({
  read: readSpokenAnswer,
  async ask(heard) {
    const feedback = await getSorvaneAnswer({
      level: content?.level || 'A1',
      user_answer: heard,
      customize: `Make a sentence based on the given word "${definition.word}".`,
    });
    return {
      recognitionResult: withoutNA(feedback),
      identificationResults: heard,
      picExample: withoutMarks(exampleOf(definition).en),
    };
  },
});
