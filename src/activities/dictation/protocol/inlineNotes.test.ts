import { validateInlineNoteProjection } from './inlineNotes';

const english = 'I like apples and pears.';
const range = (start: number, end: number) => ({ start, end });
const kept = [range(0, 13), range(18, 28), range(32, 33)];
const note = (id: string, text: string, start: number) => ({
  id,
  kind: 'inline-Chinese-vocabulary-gloss',
  text,
  sourceRange: range(start, start + text.length),
});
const block = (text: string, start: number, ...sourceRanges: { start: number; end: number }[]) => ({
  text,
  projectedRange: range(start, start + text.length),
  sourceRanges,
  sourceRange: sourceRanges.length === 1 ? sourceRanges[0] : null,
});

/** "I like apples (苹果) and pears (梨)." without its notes. */
const sentence = () => {
  const origin = {
    role: null as string | null | undefined,
    sourceRange: null as unknown,
    sourceRanges: kept,
  };
  const occurrence = {
    ...origin,
    sourceTId: '1700000000001',
    sourceIndex: 0,
    sourceUuid: 5001,
    projectionId: 'p',
  };
  return {
    ...origin,
    sourceUuid: 5001,
    sourceIndex: 0,
    wordBlocks: ['I', 'like', 'apples', 'and', 'pears.'] as unknown[],
    sourceOccurrences: [occurrence],
    sourceProjection: {
      schemaVersion: 1,
      mode: 'same-source-inline-note-v1',
      offsetUnit: 'unicode-code-point',
      projectionId: 'p',
      source: {
        tId: '1700000000001' as unknown,
        index: 0,
        uuid: 5001,
        role: null,
        sourceFingerprint: '0'.repeat(64),
        sourceText: 'I like apples (苹果) and pears (梨).',
      },
      sourceRange: null,
      sourceRanges: kept,
      annotations: [note('a', ' (苹果)', 13), note('b', ' (梨)', 28)],
      projectedEnglish: english,
      blockSourceMapping: [
        block('I', 0, range(0, 1)),
        block('like', 2, range(2, 6)),
        block('apples', 7, range(7, 13)),
        block('and', 14, range(19, 22)),
        block('pears.', 18, range(23, 28), range(32, 33)),
      ],
    },
  };
};
type Sentence = ReturnType<typeof sentence>;

const others = sentence().sourceProjection.blockSourceMapping.slice(0, 4);

it.each<[string, (item: Sentence) => void, boolean]>([
  ['as it should be', () => {}, true],
  [
    'with its full stop as a block of its own',
    (item) => {
      item.wordBlocks.splice(4, 1, 'pears', '.');
      const last = [block('pears', 18, range(23, 28)), block('.', 23, range(32, 33))];
      item.sourceProjection.blockSourceMapping = [...others, ...last];
    },
    true,
  ],
  [
    'with a block from the wrong place',
    ({ sourceProjection: p }) => (p.blockSourceMapping[4] = block('pears.', 18, range(23, 28))),
    false,
  ],
  ['with a block too few', ({ sourceProjection: p }) => (p.blockSourceMapping = others), false],
  ['with blocks as records', (item) => (item.wordBlocks = item.wordBlocks.map((text) => ({ text }))), false],
  [
    'without the role of its occurrence',
    ({ sourceOccurrences: [found] }) => found && delete found.role,
    false,
  ],
  ['without its own role', (item) => delete item.role, true],
  ['without its range', (item) => delete item.sourceRange, false],
  [
    'with a source known by a number',
    ({ sourceProjection: { source } }) => (source.tId = 1700000000001),
    false,
  ],
  ['with wide brackets', ({ sourceProjection: p }) => (p.annotations[0] = note('a', ' （苹果）', 13)), false],
  [
    'with two notes of one name',
    ({ sourceProjection: p }) => (p.annotations[1] = note('a', ' (梨)', 28)),
    false,
  ],
  [
    'with a space that nobody has',
    ({ sourceProjection: p }) => (p.annotations[0] = note('a', '(苹果)', 14)),
    false,
  ],
  ['with another English', ({ sourceProjection: p }) => (p.projectedEnglish = `${english} `), false],
  ['with a further field', ({ sourceProjection: p }) => Object.assign(p, { more: 1 }), false],
])('a sentence cut from a printed one, %s', (_, change, isSound) => {
  const item = sentence();
  change(item);
  expect(validateInlineNoteProjection(item, english)).toBe(isSound);
});

it.each([
  ['I like apples (苹果) and pears.', 'I like apples and pears.', [range(0, 13), range(18, 29)], true],
  ['apples(苹果)and pears', 'applesand pears', [range(0, 6), range(10, 19)], false],
  ['3 (三).5 kg', '3.5 kg', [range(0, 1), range(5, 10)], false],
])('never joins or cuts a word: %s', (sourceText, projected, ranges, isSound) => {
  const item = sentence();
  const { sourceProjection: projection } = item;
  item.sourceRanges = projection.sourceRanges = ranges;
  if (item.sourceOccurrences[0]) item.sourceOccurrences[0].sourceRanges = ranges;
  projection.source.sourceText = sourceText;
  projection.projectedEnglish = projected;
  const text = /\s*\(.*\)/.exec(sourceText)?.[0] ?? '';
  projection.annotations = [note('a', text, sourceText.indexOf(text))];
  const words = [...projected.matchAll(/\S+/g)];
  item.wordBlocks = words.map(([word]) => word);
  const places = ranges.flatMap(({ start, end }) => Array.from({ length: end - start }, (_, i) => start + i));
  projection.blockSourceMapping = words.map(({ 0: word, index }) => {
    const own = places.slice(index, index + word.length);
    const cut = own.findIndex((place, i) => i > 0 && place !== (own[i - 1] ?? 0) + 1);
    const runs = cut > 0 ? [own.slice(0, cut), own.slice(cut)] : [own];
    return block(word, index, ...runs.map((run) => range(run[0] ?? 0, (run.at(-1) ?? 0) + 1)));
  });
  expect(validateInlineNoteProjection(item, projected)).toBe(isSound);
});
