import { hasDictationProtocolV1, hasHistoricalDictationProtocol } from './acceptance';
import { getDictationHint, readDictationResult, resolveDictationMode, sentenceMatches } from './answers';
import { assembleDictationBlocks, shuffleBlocks } from './blocks';
import { buildDictationQuestions } from './questions';

const NOTES = 'same-source-inline-note-v1';
const approved = {
  dictationProtocol: { version: 1, features: [NOTES], exactSourceGaps: true },
  dictationSource: {
    requiredFeatures: [NOTES],
    requiredProtocolVersion: 1,
    reviewStatus: 'approved',
    revision: 'rev-1',
    reviewLedgerSha256: '0a'.repeat(32),
  },
};
const protocol = (changes: object): typeof approved => ({
  ...approved,
  dictationProtocol: { ...approved.dictationProtocol, ...changes },
});
const source = (changes: object, from = approved) => ({
  ...from,
  dictationSource: { ...approved.dictationSource, ...changes },
});

it.each([
  ['an approved text', approved, true],
  ['one that needs nothing', source({ requiredFeatures: undefined }, protocol({ features: ['x'] })), true],
  ['one without a source', { dictationProtocol: approved.dictationProtocol }, false],
  ['one under review', source({ reviewStatus: 'Approved' }), false],
  ['a ledger in capitals', source({ reviewLedgerSha256: '0A'.repeat(32) }), false],
  ['a blank revision', source({ revision: ' ' }), false],
  ['a feature named twice', source({ requiredFeatures: [NOTES, NOTES] }), false],
  ['a feature that is not offered', protocol({ features: [] }), false],
  ['features that are no list', source({ requiredFeatures: [] }, protocol({ features: NOTES })), false],
  ['gaps told as a text', protocol({ exactSourceGaps: 'true' }), false],
])('opens %s: %#', (_, content, isOpen) => {
  expect(hasDictationProtocolV1(content)).toBe(isOpen);
});

it.each([
  [{}, 69001105, 7201, true],
  [{}, 1, 69001105 * 100000 + 3, true],
  [{}, 69001205, 7201, false],
  [{ dictationSource: { requiredFeatures: [] } }, 69001105, 7201, true],
  [{ dictationSource: { requiredProtocolVersion: null } }, 69001105, 7201, false],
])('knows the one old textbook: %#', (more, tbuId, tbcId, isOld) => {
  const content = { dictationProtocol: { version: 0, legacyBook: 690011 }, ...more };
  expect(hasHistoricalDictationProtocol(content, tbuId, tbcId)).toBe(isOld);
});

const build = (item: object, options: object = { requireExactSource: true, requiredFeatures: [] }) =>
  buildDictationQuestions([{ uuid: 900001, zh: '译文', ...item }], options)?.[0];
const inOrder = (question: ReturnType<typeof build>) =>
  question && [...question.blocks].sort((a, b) => a.id - b.id).map(({ text }) => text);

describe('a sentence', () => {
  it.each([
    ['Hello, world!', ['Hello,', 'world!'], { leading: '', gaps: [' '], trailing: '' }],
    ['“Hi,” he said.', ['“Hi,”', 'he', 'said.'], { leading: '', gaps: [' ', ' '], trailing: '' }],
    ['10:30 is late.', ['10:30', 'is', 'late.'], { leading: '', gaps: [' ', ' '], trailing: '' }],
    [
      '  Good morning,  Tom!  ',
      ['Good', 'morning,', 'Tom!'],
      { leading: '  ', gaps: [' ', '  '], trailing: '  ' },
    ],
  ])('"%s" falls into its words and back again', (content, blocks, blockLayout) => {
    const question = build({ content });
    expect([inOrder(question), question?.blockLayout]).toEqual([blocks, blockLayout]);
    expect(question && assembleDictationBlocks(question, [...blocks.keys()])).toBe(content);
  });

  it('keeps the blocks of its authors, unless they leave out a word', () => {
    const content = 'I get up.';
    expect(inOrder(build({ content, wordBlocks: ['I', { text: ' get up. ' }] }))).toEqual(['I', 'get up.']);
    expect(inOrder(build({ content, wordBlocks: ['I', 'up.'] }))).toEqual(['I', 'get', 'up.']);
  });

  const text = { type: 'text', content: 'I see.' };
  it.each([
    ['one text among pictures', { content: [{ type: 'pic', content: 'a.png' }, text] }, true, true],
    ['two texts', { content: [text, text] }, false, true],
    ['marks', { content: 'I *see*.' }, false, true],
    ['no number', { content: 'I see.', uuid: '5' }, false, false],
    ['no translation', { content: 'I see.', zh: ' ' }, false, false],
    ['no word', { content: '…!' }, false, false],
    ['a number for its text', { content: 5 }, false, false],
    ['nothing among its runs', { content: [null] }, false, false],
    ['a source that is null', { content: 'I see.', sourceProjection: null }, false, false],
  ])('with %s is asked exactly, or as in the old textbook', (_, item, exact, old) => {
    expect([!!build(item), !!build(item, { requiredFeatures: [] })]).toEqual([exact, old]);
  });

  it('that comes twice refuses the text', () => {
    const item = { uuid: 5, zh: '我', content: 'I.' };
    expect(buildDictationQuestions([item, { ...item, content: 'You.' }])).toBeNull();
    expect(buildDictationQuestions([])).toBeNull();
  });
});

it.each([
  [1, ['A', 'B', 'C', 'D'], 'BCDA'],
  [5, ['A', 'B', 'C'], 'BCA'],
  [77, ['A', 'B'], 'BA'],
  [77, ['A'], 'A'],
])('shows the blocks of sentence %d in its own order', (uuid, texts, shown) => {
  expect(
    shuffleBlocks(texts, uuid)
      .map(({ text }) => text)
      .join(''),
  ).toBe(shown);
});

it('joins chosen blocks with the spaces that stand before them', () => {
  const question = build({ content: 'A B C' });
  const answers = [[0, 1, 2], [1, 0, 2], [0, 1], [0, 0], [7], []].map(
    (chosen) => question && assembleDictationBlocks(question, chosen),
  );
  expect(answers).toEqual(['A B C', 'BA C', 'A B', null, null, '']);
});

it.each([
  ['I.', null],
  ['Hello.', { kind: 'initial', text: 'H…' }],
  ['I am.', { kind: 'block', text: 'am.' }],
])('hints at "%s"', (content, hint) => {
  const question = build({ content });
  expect(question && getDictationHint(question)).toEqual(hint);
});

it.each([
  ['its a dog', "It's a dog.", true],
  ['ITS A DOG', 'it’s a dog', true],
  ['cafe', 'Café', false],
  ['a dog its', "It's a dog.", false],
  ['?', '?', false],
])('judges "%s" for "%s"', (answer, english, isRight) => {
  expect(sentenceMatches(answer, english)).toBe(isRight);
});

it.each([
  ['textDictation', false, 'handwriting', 'keyboard'],
  ['textDictation', false, 'blocks', 'blocks'],
  ['kidTextDictation', true, undefined, 'blocks'],
  ['textDictation', true, undefined, 'handwriting'],
  ['textDictation', false, undefined, 'keyboard'],
] as const)('writes %s in a mode that the screen has room for: %#', (action, isTurned, chosen, mode) => {
  expect(resolveDictationMode(action, isTurned, chosen)).toBe(mode);
});

it('reads back only what was saved by a dictation', () => {
  const saved = { uuid: 5, answer: 'I.', correct: true, attempts: 1, inputMode: 'blocks', more: 1 };
  const read = (changes: object, uuid?: number) =>
    readDictationResult(JSON.stringify({ ...saved, ...changes }), uuid);
  expect(read({}, 5)).toEqual(saved);
  const others = [read({}, 6), read({ attempts: 0 }), read({ inputMode: 'voice' }), read({ uuid: '5' })];
  expect([...others, readDictationResult('null'), readDictationResult('{'), readDictationResult(5)]).toEqual(
    Array(7).fill(null),
  );
});
