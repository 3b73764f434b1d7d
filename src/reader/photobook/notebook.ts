import { TITLE_MAX } from '../photo/photographs';

/** One word of a book that was made from photographs. */
export interface PhotoNotebookWord {
  /** Absent for a word that was never saved. */
  uuid?: number | string | null;
  word: string;
  /** As it was recognised, or typed by the pupil. */
  chinese?: string | null;
  /** As the back end prepares it; absent until then. */
  meaning?: string | null;
  /** False while the back end still prepares it. */
  audioReady?: boolean;
  meaningReady?: boolean;
}

export const WORDS_MAX = 1000;
/** Seconds that one flash review counts at the most. */
export const FLASH_SECONDS_MAX = 3600;
/** Milliseconds between two looks at a book that is being prepared. */
export const REFRESH_MS = 5000;

// Making a book

/** Adds what was recognised, each word once. */
export function mergeWords<Word extends Pick<PhotoNotebookWord, 'word'>>(
  words: Word[],
  recognised: Word[],
): Word[] {
  const known = new Set(words.map(({ word }) => word));
  const fresh = recognised.filter(({ word }) => !known.has(word) && known.add(word));
  return [...words, ...fresh];
}

/** Why a book can't be saved; nothing when it can. */
export function checkNotebook(title: string | undefined, words: readonly unknown[]): string | undefined {
  const name = title?.trim() ?? '';
  if (!name) return '请填写标题';
  if (name.length > TITLE_MAX) return `标题最多${TITLE_MAX}个字`;
  if (words.length === 0) return '请先拍照添加单词';
  return overLimitText(words.length) || undefined;
}

export const overLimitText = (count: number): string =>
  count > WORDS_MAX ? `单词本最多 ${WORDS_MAX} 个词,已超出 ${count - WORDS_MAX} 个,请删减后保存` : '';

export const wordCountText = (count: number): string => `已识别 ${count} 词(上限 ${WORDS_MAX} 词)`;

export const buildSavePayload = (title: string | undefined, words: PhotoNotebookWord[]) => ({
  title: title?.trim() ?? '',
  words: words.map(({ uuid, word, chinese }) => ({
    ...(uuid != null && { uuid }),
    word,
    chinese: chinese?.trim() ?? '',
  })),
});

export const buildFlashPayload = <Id>(viewed: Id[], seconds: number) => ({
  viewed: [...new Set(viewed)],
  seconds: Math.min(FLASH_SECONDS_MAX, Math.max(0, Math.round(seconds))),
});

// Showing a book

export const displayChinese = ({ meaning, chinese }: PhotoNotebookWord): string => meaning ?? chinese ?? '';

export function wordMeaningText(word: PhotoNotebookWord, isBookReady: boolean): string {
  const chinese = displayChinese(word);
  if (chinese || word.meaningReady !== false) return chinese;
  return isBookReady ? '暂无释义' : '生成中…';
}
