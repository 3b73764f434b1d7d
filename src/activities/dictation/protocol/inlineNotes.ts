import { dictationTokens, lettersAndNumbers } from '@/base/english/words';
import { type Fields, hasExactly, isFilled, isId, isRecord, isSha256, isTrimmed } from './check';
import type { DictationItem } from './types';

/** In code points; `end` is the first one after it. */
interface CodePointRange {
  start: number;
  end: number;
}

/**
 * Whether a sentence is what remains of a printed one after its Chinese notes in brackets: every character is either
 * kept or in a note, no word is joined or cut, and each block says where it comes from.
 */
export function validateInlineNoteProjection(item: DictationItem, english: string): boolean {
  const projection = item.sourceProjection;
  if (!isProjection(projection) || !isSource(projection.source)) return false;
  const { source, sourceRanges: kept } = projection;
  const characters = [...(source.sourceText as string)];
  if (!mirrors(item, source, kept) || !isOccurrence(item.sourceOccurrences, projection, source)) return false;
  if (!areRanges(kept, characters.length) || kept.length < 2) return false;

  const parts = kept.map(({ start, end }) => characters.slice(start, end));
  const isJoined = kept.some(({ start }, i) => {
    const before = kept[i - 1];
    return (
      before &&
      (before.end === start || (isWordAt(characters, before.end - 1) && isWordAt(characters, start)))
    );
  });
  const notes = projection.annotations;
  if (isJoined || !areNotes(notes, characters) || !coverAll([...kept, ...notes], characters.length))
    return false;

  const texts = parts.map((part) => part.join(''));
  return (
    texts.join('') === english &&
    projection.projectedEnglish === english &&
    isSame(dictationTokens(english), texts.flatMap(dictationTokens)) &&
    areBlocksMapped(item.wordBlocks, projection.blockSourceMapping, english, placesOf(kept))
  );
}

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);
const isWordAt = (characters: string[], at: number) => lettersAndNumbers(characters[at] ?? '').length > 0;

const isProjection = (value: unknown): value is Fields =>
  hasExactly(
    value,
    'schemaVersion',
    'mode',
    'offsetUnit',
    'projectionId',
    'source',
    'sourceRange',
    'sourceRanges',
    'annotations',
    'projectedEnglish',
    'blockSourceMapping',
  ) &&
  value.schemaVersion === 1 &&
  value.mode === 'same-source-inline-note-v1' &&
  value.offsetUnit === 'unicode-code-point' &&
  isFilled(value.projectionId) &&
  value.sourceRange === null;

const isSource = (value: unknown): value is Fields =>
  hasExactly(value, 'tId', 'index', 'uuid', 'role', 'sourceFingerprint', 'sourceText') &&
  typeof value.tId === 'string' &&
  /^\d{13}$/.test(value.tId) &&
  Number.isSafeInteger(value.index) &&
  (value.index as number) >= 0 &&
  isId(value.uuid) &&
  (value.role === null || typeof value.role === 'string') &&
  isSha256(value.sourceFingerprint) &&
  typeof value.sourceText === 'string';

/** The item repeats where it comes from. */
const mirrors = (item: DictationItem, source: Fields, kept: unknown) =>
  item.sourceRange === null &&
  areEqualRanges(item.sourceRanges, kept) &&
  item.sourceUuid === source.uuid &&
  item.sourceIndex === source.index &&
  (item.role ?? null) === source.role;

function isOccurrence(list: unknown, projection: Fields, source: Fields): boolean {
  const [found, ...others] = Array.isArray(list) ? (list as unknown[]) : [];
  return (
    isRecord(found) &&
    others.length === 0 &&
    found.sourceTId === source.tId &&
    found.sourceIndex === source.index &&
    found.sourceUuid === source.uuid &&
    found.role === source.role &&
    found.sourceRange === null &&
    areEqualRanges(found.sourceRanges, projection.sourceRanges) &&
    found.projectionId === projection.projectionId
  );
}

const isRange = (value: unknown): value is CodePointRange =>
  hasExactly(value, 'start', 'end') && Number.isSafeInteger(value.start) && Number.isSafeInteger(value.end);

const isEqualRange = (a: unknown, b: unknown) =>
  isRange(a) && isRange(b) && a.start === b.start && a.end === b.end;

const areEqualRanges = (a: unknown, b: unknown) =>
  Array.isArray(a) &&
  Array.isArray(b) &&
  a.length === b.length &&
  a.every((range, i) => isEqualRange(range, b[i]));

/** In order and apart, within a text of so many code points. */
function areRanges(value: unknown, length: number): value is CodePointRange[] {
  if (!Array.isArray(value) || value.length === 0) return false;
  return value.every((range, i) => {
    const from = i ? (value[i - 1] as CodePointRange).end : 0;
    return isRange(range) && range.start >= from && range.start < range.end && range.end <= length;
  });
}

interface Note {
  sourceRange: CodePointRange;
}

function areNotes(value: unknown, characters: string[]): value is Note[] {
  if (!Array.isArray(value) || value.length === 0) return false;
  const notes = value as unknown[];
  const areFormed = notes.every(
    (note) =>
      hasExactly(note, 'id', 'kind', 'sourceRange', 'text') &&
      isFilled(note.id) &&
      note.kind === 'inline-Chinese-vocabulary-gloss' &&
      typeof note.text === 'string' &&
      /^[ \t]*\([\u3400-\u9fff]+\)$/.test(note.text),
  );
  if (!areFormed) return false;
  const formed = notes as (Note & Fields)[];
  return (
    new Set(formed.map(({ id }) => id)).size === formed.length &&
    areRanges(
      formed.map(({ sourceRange }) => sourceRange),
      characters.length,
    ) &&
    formed.every(({ sourceRange: { start, end }, text }) => characters.slice(start, end).join('') === text)
  );
}

function coverAll(parts: (CodePointRange | Note)[], length: number): boolean {
  const ranges = parts.map((part) => ('sourceRange' in part ? part.sourceRange : part));
  ranges.sort((a, b) => a.start - b.start);
  return ranges.every(({ start }, i) => start === (ranges[i - 1]?.end ?? 0)) && ranges.at(-1)?.end === length;
}

/** Where each character that was kept stands in the printed sentence. */
const placesOf = (kept: CodePointRange[]) =>
  kept.flatMap(({ start, end }) => Array.from({ length: end - start }, (_, i) => start + i));

function areBlocksMapped(blocks: unknown, mapping: unknown, english: string, places: number[]): boolean {
  if (!Array.isArray(blocks) || !Array.isArray(mapping) || !blocks.length) return false;
  if (blocks.length !== mapping.length) return false;
  const characters = [...english];
  const isSpace = (at: number) => characters[at]?.trim() === '';
  let at = 0;
  for (const [i, block] of blocks.entries()) {
    const entry: unknown = mapping[i];
    while (isSpace(at)) at++;
    if (!isTrimmed(block) || !hasExactly(entry, 'text', 'projectedRange', 'sourceRanges', 'sourceRange'))
      return false;
    const end = at + [...block].length;
    const runs = runsOf(places.slice(at, end));
    const isMapped =
      characters.slice(at, end).join('') === block &&
      entry.text === block &&
      isEqualRange(entry.projectedRange, { start: at, end }) &&
      areEqualRanges(entry.sourceRanges, runs) &&
      (runs.length === 1 ? isEqualRange(entry.sourceRange, runs[0]) : entry.sourceRange === null);
    if (!isMapped) return false;
    at = end;
  }
  return characters.slice(at).join('').trim() === '';
}

/** Places that follow each other, as ranges. */
function runsOf(places: number[]): CodePointRange[] {
  const runs: CodePointRange[] = [];
  for (const place of places) {
    const last = runs.at(-1);
    if (last?.end === place) last.end++;
    else runs.push({ start: place, end: place + 1 });
  }
  return runs;
}
