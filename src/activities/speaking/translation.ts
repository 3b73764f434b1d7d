import { englishWordPattern } from '@/base/english/words';
import type { TextbookElement } from '@/base/records';
import { readReply, said } from '@/net/aiReply';
import type { TranslateEvaluation } from '@/practice/results';

interface Translation {
  zh: string;
  /** The expected English; words may stand between "**" marks. */
  reference: string;
  /** Whether the element holds a question with its answer, and not the sentence itself. */
  isQuestion: boolean;
}

/** What is to be translated, in either form that contents have. */
export const translationOf = ({ content, zh = '', choices }: TextbookElement): Translation =>
  typeof content === 'string'
    ? { zh, reference: content, isQuestion: false }
    : { zh: content[0]?.content ?? '', reference: String(choices?.[0]?.answer?.[0] ?? ''), isQuestion: true };

/** The evaluation of a translation, fresh or saved. */
export const readEvaluation = (reply: unknown): TranslateEvaluation | undefined =>
  readReply(reply, {
    Score: said.score,
    Explanation: said.text,
    'Improved Version': said.text,
    'User Response': said.text,
  });

const GAP = '____';
const MARKED = /\*\*.*?\*\*/g;

/** A part of the expected sentence: of a question's answer only the marked words, or else one word by chance. */
export function hintOf({ reference, isQuestion }: Translation, random = Math.random): string {
  if (!isQuestion) return reference.replace(MARKED, GAP);
  const text = reference.search(MARKED) < 0 ? wrapRandomWordWithAsterisks(reference, random) : reference;
  return text
    .replace(englishWordPattern(), (word, at: number) =>
      text.endsWith('**', at) || text.startsWith('**', at + word.length) ? word : GAP,
    )
    .replaceAll('*', '');
}

/** Marks one of the words of a text, where it first stands. */
export function wrapRandomWordWithAsterisks(text: string, random = Math.random): string {
  const words = text.match(englishWordPattern()) ?? [];
  let drawn = words[Math.floor(random() * words.length)];
  return text.replace(englishWordPattern(), (word) => {
    if (word !== drawn) return word;
    drawn = undefined;
    return `**${word}**`;
  });
}
