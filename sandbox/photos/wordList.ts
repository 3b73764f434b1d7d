/** A cell that begins with English letters, perhaps behind its number. */
const ENGLISH = /^(?:\d+\s*[.、)]?\s*)?([A-Za-z][A-Za-z'’ -]*)(.*)$/s;
/** What a word may run into; the phonetic signs, which nobody can read, hold slashes and digits. */
const AFTER_WORD = /^($|[.(（,，]|\p{Script=Han})/u;
const PART_OF_SPEECH = /(^| )(n|v|vt|vi|adj|adv|prep|pron|conj|num|int|art|aux)$/;
const CHINESE = /\p{Script=Han}[\p{Script=Han}，、；,;…（）() ]*/gu;
const LONGEST_PHRASE = 4;

interface ListedWord {
  word: string;
  chinese: string;
}

/**
 * The words of a photographed word list, column by column, each with the longest piece of Chinese behind it: phonetic
 * signs may look like single characters. What stands apart by several blanks is a cell.
 */
export function listedWords(lines: string[]): ListedWord[] {
  const columns: ListedWord[][] = [];
  const rows = lines.map((line) => line.trim().split(/\s{2,}/));
  // Headings stand above the first word that has anything behind it.
  const first = rows.findIndex(
    ([cell = '', ...more]) => wordIn(cell) && (more.length || wordIn(cell) !== cell),
  );
  const wordsIn = rows.map((cells) => cells.filter(wordIn).length).filter(Boolean);
  // A single English cell behind a word is a phonetic sign that was misread.
  const hasColumns = 2 * wordsIn.filter((count) => count > 1).length >= wordsIn.length;
  for (const cells of rows.slice(Math.max(0, first))) {
    let column = -1;
    let last: ListedWord | undefined;
    for (const cell of cells) {
      const word = wordIn(cell);
      if (word && (!last || last.chinese || hasColumns)) {
        last = { word, chinese: '' };
        columns[++column] = [...(columns[column] ?? []), last];
      }
      for (const piece of cell.match(CHINESE) ?? []) {
        const chinese = piece.replace(/[^\p{Script=Han}）)…]+$/u, '').replace(/ *[;；] */g, '；');
        if (last && chinese.length > last.chinese.length) last.chinese = chinese;
      }
    }
  }
  return columns.flat();
}

function wordIn(cell: string): string {
  const [, letters = '', rest = ''] = ENGLISH.exec(cell) ?? [];
  const isWhole = letters.endsWith(' ') ? !/^\d/.test(rest) : AFTER_WORD.test(rest);
  const word = letters.trim().replace(PART_OF_SPEECH, '').replaceAll('’', "'");
  return isWhole && word.length > 1 && word.split(' ').length <= LONGEST_PHRASE ? word : '';
}
