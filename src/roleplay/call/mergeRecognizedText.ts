const SIGNS = /[.,!?;:，。！？；：]/g;

/** Signs alone are no word: the service writes them for a noise, too. */
const wordsOf = (text: string) => text.split(/\s+/).filter((word) => word.replace(SIGNS, ''));

/** For comparing whole words: "no" is not in "noodles". */
const plain = (words: string[]) => ` ${words.join(' ').replace(SIGNS, '').toLowerCase()} `;

/** Adds a recognised sentence to what the pupil has said so far. The service may repeat what it has sent before. */
export function mergeRecognizedText(current = '', segment = ''): string {
  const [before, added] = [wordsOf(current), wordsOf(segment)];
  if (plain(before).includes(plain(added))) return before.join(' ');
  if (plain(added).includes(plain(before))) return added.join(' ');
  const repeated = before.findIndex((_, at) => before.slice(at).every((word, i) => word === added[i]));
  return [...(repeated < 0 ? before : before.slice(0, repeated)), ...added].join(' ');
}
