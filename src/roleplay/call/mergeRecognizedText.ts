const wordsOf = (text: string) => text.trim().split(/\s+/).filter(Boolean);

/** For comparing whole words: "no" is not in "noodles". */
const plain = (words: string[]) =>
  ` ${words
    .join(' ')
    .replace(/[.,!?;:，。！？；：]/g, '')
    .toLowerCase()} `;

/** Adds a recognised sentence to what the pupil has said so far. The service may repeat what it has sent before. */
export function mergeRecognizedText(current = '', segment = ''): string {
  const [before, added] = [wordsOf(current), wordsOf(segment)];
  if (plain(before).includes(plain(added))) return before.join(' ');
  if (plain(added).includes(plain(before))) return added.join(' ');
  const repeated = before.findIndex((_, at) => before.slice(at).every((word, i) => word === added[i]));
  return [...(repeated < 0 ? before : before.slice(0, repeated)), ...added].join(' ');
}
