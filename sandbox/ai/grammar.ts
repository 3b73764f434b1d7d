import { wordsOf } from './compare.ts';

const groupsOf = (list: string) =>
  list
    .trim()
    .split(/,\s+/)
    .map((forms) => forms.split(' '));

/** Verbs, and then other words, whose forms differ by more than an ending. */
const VERBS = groupsOf(`
be am is are was were been, have has had, do does did done, can could, will would, go goes went gone, come came,
run ran, see saw seen, eat ate eaten, drink drank drunk, give gave given, take took taken, make made, get got,
buy bought, bring brought, think thought, teach taught, catch caught, find found, say said, tell told, know knew known,
grow grew grown, fly flew flown, draw drew drawn, write wrote written, ride rode ridden, drive drove driven,
speak spoke spoken, break broke broken, wear wore worn, sing sang sung, swim swam swum, begin began begun, sit sat,
meet met, feel felt, sleep slept, keep kept, leave left, lose lost, win won, send sent, spend spent, build built,
stand stood, hear heard, hold held, pay paid, become became, bite bit bitten, blow blew blown, choose chose chosen,
die dying, dig dug, fall fell fallen, feed fed, fight fought, forget forgot forgotten, freeze froze frozen, hang hung,
hide hid hidden, lead led, lend lent, lie lay lain lying, light lit, mean meant, ring rang rung, rise rose risen,
sell sold, shake shook shaken, shine shone, shoot shot, steal stole stolen, sweep swept, throw threw thrown,
understand understood, wake woke woken, cost, cut, hit, hurt, let, put, read, shut
`);
const OTHERS = groupsOf(`
child children, man men, woman women, foot feet, tooth teeth, mouse mice, leaf leaves, knife knives, life lives,
wife wives, shelf shelves, half halves, wolf wolves, thief thieves, goose geese, person people, good better best,
bad worse worst, many much more most, i me my mine, he him his, she her hers,
we us our ours, they them their theirs, you your yours
`);

/** "run" for "running", "studi" for "study" and "studies". */
const stemOf = (word: string) =>
  word
    .replace(/(?<=..[a-z])(?:'s|e?s|ed|er|est|ing|ly)$/, '')
    .replace(/([^aeiou])\1$/, '$1')
    .replace(/e$/, '')
    .replace(/y$/, 'i');

/**
 * What may be left out of "(be) able to", or stands for something else, as in "help sb. with sth.", "enjoy doing sth." and
 * "be good at...".
 */
const OPEN = /\(.*?\)|\b(?:sb|sth|one's|do(?:ing)?(?= sth))\b|\.{3,}|…/g;

const plainWords = (text: string) =>
  text
    .toLowerCase()
    .replaceAll('’', "'")
    .replace(OPEN, ' ')
    .replaceAll('.', '')
    .match(/[\p{L}\d']+/gu) ?? [];

/** The words of a phrase that a sentence doesn't have in any of their forms. */
export function unusedIn(sentence: string, phrase: string): string[] {
  // "11" is "eleven", too.
  const used = [...plainWords(sentence), ...wordsOf(sentence)];
  const stems = new Set(used.map(stemOf));
  return plainWords(phrase).filter((word) => {
    const forms = [...VERBS, ...OTHERS].find((group) => group.includes(word)) ?? [];
    return !stems.has(stemOf(word)) && !forms.some((form) => used.includes(form));
  });
}

/** "Tom jumps" and "rabbits jump". */
const AGREES = '^[a-z]*(?:[^s ] [a-z]+s|s [a-z]+[^s ])';

/** How a verb shows. */
const VERB = new RegExp(
  [
    `(?:${VERBS.flat().join('|')}|should|must|may|please|what about)`,
    '(?:like|love|want|play|look|live|help|turn)s?',
    // "They jump", "the door opened", "my hamster jumps", "Tom jumps", "rabbits jump".
    '(?:i|you|he|she|it|we|they|who) [a-z]+',
    "[a-z]{2,}(?:ed|ing|'s)",
    '(?:this|that|an?|the|my|your|his|her|our|their) (?:[a-z]+ )*?[a-z]+s',
    AGREES,
    // "Touch your nose", "hurry up".
    '^[a-z]+ (?:me|up|down|the|an?|my|your|his|her|our|their)',
  ]
    .map((sign) => `\\b${sign}\\b`)
    .join('|'),
);

/** What holds a sentence together: "purple run sky" has a verb, and neither a small word nor a form that goes with it. */
const TIE = new RegExp(
  [
    'i|you|he|she|it|we|they|me|him|us|them|who|what|where|when|how|why|some|this|that|these|those|an?|the|my|your|his',
    'her|its|our|their|be|do|have|can|will|should|must|may|please|let|not?|never|very|too|so|more',
    'and|or|but|to|in|on|at|of|for|from|with|by|up|down|out|off',
    VERBS.flatMap(([, ...forms]) => forms).join('|'),
    '[a-z]{2,}(?:ed|ing)',
    AGREES,
  ]
    .map((words) => `\\b(?:${words})\\b`)
    .join('|'),
);

/** Whether a text is more than words. It is a guess, which rather takes words for a sentence than the other way round. */
export function isSentence(text: string): boolean {
  const words = wordsOf(text);
  const plain = words.join(' ');
  return new Set(words).size > 2 && VERB.test(plain) && TIE.test(plain);
}
