interface Comparison {
  /** 0 to 100. */
  score: number;
  /** Words of the reference that the answer lacks, and those that it has too many. */
  missing: string[];
  extra: string[];
}

/** What books, pupils and speech recognition write differently, in the order in which it is written alike. */
const SAME: [written: RegExp, as: string][] = [
  [/\p{M}/gu, ''],
  [/[‘’]/g, "'"],
  [/(?<=\b[a-z])\.(?!\w\w)/g, ''],
  [/(?<=\d),(?=\d{3})/g, ''],
  [/¥([\d.]+)/g, '$1 yuan'],
  [/\$([\d.]+)/g, '$1 dollars'],
  [/£([\d.]+)/g, '$1 pounds'],
  [/\b(can't|cannot)\b/g, 'can not'],
  [/\bwon't\b/g, 'will not'],
  [/n't\b/g, ' not'],
  [/'re\b/g, ' are'],
  [/'m\b/g, ' am'],
  [/'ll\b/g, ' will'],
  [/'ve\b/g, ' have'],
  [/'d\b/g, ' would'],
  [/\blet's\b/g, 'let us'],
  [/\b(it|that|he|she|what|who|where|there|here|how|name)'s\b/g, '$1 is'],
  [/\b(col|fav)or/g, '$1our'],
  [/\bmom\b/g, 'mum'],
  [/\bgray\b/g, 'grey'],
];

const ONES =
  'zero one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen'.split(
    ' ',
  );
const TENS = 'twenty thirty forty fifty sixty seventy eighty ninety'.split(' ');

function inWords(figures: string): string {
  const number = Number(figures);
  const [tens, ones] = [TENS[Math.floor(number / 10) - 2], number % 10];
  return ONES[number] ?? (ones ? `${tens} ${ONES[ones]}` : `${tens}`);
}

/** The words as they count: without case, punctuation and short forms. */
export function wordsOf(sentence: string): string[] {
  const plain = SAME.reduce(
    (text, [written, as]) => text.replace(written, as),
    sentence.normalize('NFKD').toLowerCase(),
  ).replace(/\b\d{1,2}\b/g, inWords);
  return plain.match(/[a-z0-9]+(?:'[a-z]+)*/g) ?? [];
}

/** Compares two sentences by the words that they share in the same order. */
export function compareAnswers(answer: string, reference: string): Comparison {
  const wanted = wordsOf(reference);
  const given = wordsOf(answer).flatMap((word) => partsIn(wanted, word));
  const shared = longestShared(given, wanted);
  const total = given.length + wanted.length;
  return {
    score: total ? Math.round((200 * shared.length) / total) : 0,
    missing: without(wanted, shared),
    extra: without(given, shared),
  };
}

/** "t" and "shirt" for "tshirt", where the other sentence has them. */
function partsIn(words: string[], word: string): string[] {
  const at = words.findIndex((first, place) => first + words[place + 1] === word);
  return at < 0 ? [word] : words.slice(at, at + 2);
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
