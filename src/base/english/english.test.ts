import { answersMatch, stripNoise, withAccents } from './answers';
import { clozeExample, elementText, exampleSegments } from './texts';
import { dictationTokens, dictationWordPattern, englishWordPattern } from './words';

describe('words', () => {
  it.each([
    ["o'clock well-known rock'n'roll don’t", ["o'clock", 'well-known', "rock'n'roll", 'don’t']],
    ["students’ ’90s 'hi' well--known -5 C++", ['students', '90s', 'hi', 'well', 'known', '5', 'C']],
    ['U.S.A. e.g., x.y2 a.b.cd Mr. U.S.-made', ['U.S.A', 'e.g', 'x', 'y2', 'a.b', 'cd', 'Mr', 'U.S', 'made']],
    ['3rd 2023-24 3.14 snake_case', ['3rd', '2023-24', '3', '14', 'snake', 'case']],
    ['苹果apple ½ e\u0301a', ['苹果apple', '½', 'e', 'a']],
    // A letter and a digit beyond 16 bits; a letter that is new in Unicode 17.
    ['\u{1d400}\u{1d7d8} \u{a7ce}', ['\u{1d400}\u{1d7d8}', '\u{a7ce}']],
  ])('of %s', (text, found) => {
    expect(text.match(englishWordPattern())).toEqual(found);
  });

  it.each([
    ['10:30 10：30 3.14 1.2.3', ['10:30', '10：30', '3.14', '1.2.3']],
    ['1,000 1..2 1.5kg No.5 U.S.A.', ['1', '000', '1', '2', '1.5', 'kg', 'No', '5', 'U.S.A']],
  ])('of the dictation %s', (text, found) => {
    expect(text.match(dictationWordPattern())).toEqual(found);
  });

  it.each([
    ['It’s 3:30 p.m.', ["it's", '3:30', 'pm']],
    ['10：30 ＵＳＡ U.S.A.', ['10:30', 'usa', 'usa']],
    ['ap\u00adple no\u200bon cafe\u0301 rock\u02bcn', ['apple', 'no', 'on', 'caf\u00e9', "rock'n"]],
    ['\u0130a ?!', ['i', 'a']],
  ])('by which %s is compared', (text, found) => {
    expect(dictationTokens(text)).toEqual(found);
  });
});

describe('a typed answer', () => {
  it.each([
    ["It's", 'its'],
    ['New York', 'newyork'],
    ['well-known.', 'wellknown'],
    ['ＡＰＰＬＥ！', 'apple'],
    ['Café', 'café'],
    ['苹果。', '苹果'],
    ['3×4', '3 × 4'],
    ['?', '?'],
    [undefined, ''],
  ])('%s is the expected %s', (answer, expected) => {
    expect(answersMatch(answer, expected)).toBe(true);
  });

  it.each([
    ['café', 'cafe', false],
    ['3×4', '34', false],
    ['?', '!', false],
    [' ', '', false],
    ['α', 'a', false],
    ['α', 'β', false],
    ['Apple', 'apple', true],
    ['ＡＰＰＬＥ', 'apple', true],
  ])('%s is not the expected %s', (answer, expected, caseSensitive) => {
    expect(answersMatch(answer, expected, caseSensitive)).toBe(false);
  });

  it.each([
    ['Cafe', 'café', 'Café'],
    ['a creme brulee!', 'A “crème” brûlée', 'a crème brûlée!'],
    ['cefa', 'café', 'cefa'],
    ['café s', 'café', 'café s'],
  ])('%s has the accents of %s', (typed, expected, whole) => {
    expect(withAccents(typed, expected)).toBe(whole);
  });

  it('keeps its case where that counts', () => {
    expect([stripNoise('Hello, World!'), stripNoise('Hello, World!', true)]).toEqual([
      'helloworld',
      'HelloWorld',
    ]);
  });
});

describe('texts with marks', () => {
  it.each([
    [
      [
        { type: 'text', content: 'Hello, *Tom*!' },
        { type: 'pic', content: 'a.png' },
        { type: 'text', content: '{::cmd} How are  you?' },
      ],
      'Hello, Tom! How are you?',
    ],
    ['a {b', 'a {b'],
    [undefined, ''],
  ] as const)('become the plain text that is read', (content, text) => {
    expect(elementText(content as Parameters<typeof elementText>[0])).toBe(text);
  });

  it.each([
    ['I **get up** at **U.S.** time', ['get up', 'U.S.'], 'I ___ __ at __. time'],
    ["He **didn't** go, **** or\n**not", ["didn't", ''], 'He _____ go,  or\n**not'],
    ['***a** b', ['*a'], '*_ b'],
    ['Nothing **here', [], ''],
  ])('%s', (example, segments, gapped) => {
    expect([exampleSegments(example), clozeExample(example)]).toEqual([segments, gapped]);
  });
});
