interface Comparison {
  /** 0 to 100. */
  score: number;
  /** Words of the reference that the answer lacks, and those that it has too many. */
  missing: string[];
  extra: string[];
}

const SHORT_FORMS: Record<string, string> = {
  "n't": ' not',
  "'re": ' are',
  "'m": ' am',
  "'ll": ' will',
  "it's": 'it is',
  "that's": 'that is',
  "he's": 'he is',
  "she's": 'she is',
  "what's": 'what is',
  "let's": 'let us',
};

/** The words as they count: without case, punctuation and short forms. */
export function wordsOf(sentence: string): string[] {
  let text = sentence
    .toLowerCase()
    .replaceAll('’', "'")
    .replace("can't", 'cannot')
    .replace("won't", 'will not');
  for (const [short, long] of Object.entries(SHORT_FORMS)) text = text.replaceAll(short, long);
  return text.match(/[a-z0-9']+/g) ?? [];
}

/** Compares two sentences by the words that they share in the same order. */
export function compareAnswers(answer: string, reference: string): Comparison {
  const [given, wanted] = [wordsOf(answer), wordsOf(reference)];
  const shared = longestShared(given, wanted);
  const total = given.length + wanted.length;
  return {
    score: total ? Math.round((200 * shared.length) / total) : 0,
    missing: without(wanted, shared),
    extra: without(given, shared),
  };
}

/** The longest list of words that stands in both, in order but with gaps. */
function longestShared(a: string[], b: string[]): string[] {
  let row: string[][] = b.map(() => []);
  for (const word of a) {
    const next: string[][] = [];
    b.forEach((other, at) => {
      const [left, above, corner] = [next[at - 1] ?? [], row[at] ?? [], row[at - 1] ?? []];
      next[at] = word === other ? [...corner, word] : left.length > above.length ? left : above;
    });
    row = next;
  }
  return row.at(-1) ?? [];
}

function without(words: string[], taken: string[]): string[] {
  const left = [...taken];
  return words.filter((word) => {
    const at = left.indexOf(word);
    if (at >= 0) left.splice(at, 1);
    return at < 0;
  });
}
