/** A cell that begins with English letters, perhaps behind its number. */
const ENGLISH = /^(?:\d+\s*[.、)]?\s*)?([A-Za-z][A-Za-z'’ -]*)(.*)$/s;
/** What a word may run into; the phonetic signs, which nobody can read, hold slashes and digits. */
const AFTER_WORD = /^($|[.(（,，]|\p{Script=Han})/u;
const PART_OF_SPEECH = /(^| )(n|v|vt|vi|adj|adv|prep|pron|conj|num|int|art|aux)$/;
const CHINESE = /\p{Script=Han}[\p{Script=Han}，、；,;…（）()]*/gu;
const LONGEST_PHRASE = 4;

interface ListedWord {
  word: string;
  chinese: string;
}

/**
 * The words of a photographed word list, each with the longest piece of Chinese behind it: phonetic signs may look like
 * single characters, or like a word. Columns stand apart by several blanks.
 */
export function wordsOf(lines: string[]): ListedWord[] {
  return lines.flatMap((line) => {
    const listed: ListedWord[] = [];
    const hasChinese = line.search(CHINESE) >= 0;
    for (const cell of line.trim().split(/\s{2,}/)) {
      const word = wordIn(cell);
      const last = listed.at(-1);
      // Between a word and its Chinese stand the phonetic signs.
      if (word && (!last || (hasChinese ? last.chinese : word === cell))) listed.push({ word, chinese: '' });
      const found = listed.at(-1);
      for (const chinese of cell.match(CHINESE) ?? []) {
        if (found && chinese.length > found.chinese.length) found.chinese = chinese;
      }
    }
    return listed;
  });
}

function wordIn(cell: string): string {
  const [, letters = '', rest = ''] = ENGLISH.exec(cell) ?? [];
  const isWhole = letters.endsWith(' ') ? !/^\d/.test(rest) : AFTER_WORD.test(rest);
  const word = letters.trim().replace(PART_OF_SPEECH, '').replaceAll('’', "'");
  return isWhole && word.split(' ').length <= LONGEST_PHRASE ? word : '';
}
