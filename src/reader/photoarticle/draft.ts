import { TITLE_MAX } from '../photo/photographs';
import type { ArticleSentence, FoundText } from './articles';

/** A sentence with a name of its own, which stays when the pupil rewrites it. */
export interface EditedSentence extends ArticleSentence {
  key: string;
}

export interface ArticleContent {
  title: string;
  sentences: EditedSentence[];
}

let made = 0;
const newSentence = (content: string): EditedSentence => ({ key: `${Date.now()}-${made++}`, content });

/** A sentence of a saved text. Who says it stands in front of it, as on the page of a book. */
export const edited = ({
  uuid,
  content,
  speaker,
}: ArticleSentence & { speaker?: string }): EditedSentence => ({
  ...newSentence(speaker ? `${speaker}: ${content}` : content),
  uuid,
});

/** Puts what was read of a further page behind the text. The first page that has a title names it. */
export const addFound = (text: ArticleContent, found: FoundText): ArticleContent => ({
  title: text.title || (found.title ?? '').slice(0, TITLE_MAX).trim(),
  sentences: [...text.sentences, ...found.sentences.map(({ content }) => newSentence(content))],
});

/** Rewrites a sentence. A line break in it makes two of one. */
export const rewrite = (sentences: EditedSentence[], key: string, text: string): EditedSentence[] =>
  sentences.flatMap((sentence) => {
    if (sentence.key !== key) return [sentence];
    const [content = '', ...more] = text.split('\n');
    return [{ ...sentence, content }, ...more.map((line) => newSentence(line.trimStart()))];
  });

/** What is saved of the sentences: those with something in them. */
export const filled = (sentences: EditedSentence[]): ArticleSentence[] =>
  sentences.map(({ uuid, content }) => ({ uuid, content: content.trim() })).filter(({ content }) => content);

/** Why a text can't be saved; nothing when it can. */
export function checkArticle(title: string, sentences: ArticleSentence[]): string | undefined {
  if (!title.trim()) return '请填写标题';
  return sentences.length ? undefined : '请先拍照添加课文';
}
