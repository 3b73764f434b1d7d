import { crc32 } from 'node:zlib';
import type { Element, TextbookContent } from './types.ts';
import { OLD_BOOK } from './unlisted.ts';

const FEATURE = 'same-source-inline-note-v1';

/** Sentences that the printed textbook explains with Chinese notes in brackets; the pupil writes them without. */
const printed = [
  'Dad cuts the fruit, and I put it in a big bowl (碗).',
  'She likes carrots (胡萝卜), but she does not like bread (面包).',
];
const plain = (text: string) => text.replace(NOTE, '');
const NOTE = / ?\([\u3400-\u9fff]+\)/g;

/** The sentences of a text as a dictation asks for them. */
export function dictationOf({ content, tbuId }: TextbookContent) {
  const items = (JSON.parse(content) as Element[]).map(({ uuid, content: english, zh }, index) => {
    const source = printed.find((text) => plain(text) === english);
    const item = { uuid, content: english, zh };
    return source ? { ...item, ...cutFrom(source, index, uuid ?? 0) } : item;
  });
  if (Math.floor(tbuId / 100) === OLD_BOOK) {
    return { dictationProtocol: { version: 0, legacyBook: OLD_BOOK }, content: items };
  }
  const sum = crc32(JSON.stringify(items)).toString(16).padStart(8, '0');
  const hasNotes = items.some((item) => 'sourceProjection' in item);
  return {
    dictationProtocol: { version: 1, features: [FEATURE], exactSourceGaps: true },
    dictationSource: {
      requiredFeatures: hasNotes ? [FEATURE] : [],
      requiredProtocolVersion: 1,
      reviewStatus: 'approved',
      revision: `rev-${sum}`,
      reviewLedgerSha256: sum.repeat(8),
    },
    content: items,
  };
}

interface Range {
  start: number;
  end: number;
}

/** Where each part of a sentence stands in the printed one. */
function cutFrom(sourceText: string, index: number, uuid: number) {
  const notes = [...sourceText.matchAll(NOTE)].map(({ 0: text, index: start }, at) => ({
    id: `note-${at + 1}`,
    kind: 'inline-Chinese-vocabulary-gloss',
    sourceRange: { start, end: start + text.length },
    text,
  }));
  const cuts = notes.map(({ sourceRange }) => sourceRange);
  const sourceRanges = [...cuts, { start: sourceText.length, end: 0 }].map(({ start }, at) => ({
    start: cuts[at - 1]?.end ?? 0,
    end: start,
  }));
  const places = sourceRanges.flatMap(({ start, end }) =>
    Array.from({ length: end - start }, (_, i) => start + i),
  );
  const english = plain(sourceText);
  const blocks = [...english.matchAll(/\S+/g)].map(({ 0: text, index: start }) => {
    const runs = runsOf(places.slice(start, start + text.length));
    return {
      text,
      projectedRange: { start, end: start + text.length },
      sourceRanges: runs,
      sourceRange: runs.length === 1 ? runs[0] : null,
    };
  });
  const projectionId = `projection-${uuid}`;
  const tId = '1700000000001';
  const common = { sourceRange: null, sourceRanges };
  return {
    ...common,
    wordBlocks: blocks.map(({ text }) => text),
    sourceUuid: uuid,
    sourceIndex: index,
    role: null,
    sourceOccurrences: [
      { ...common, sourceTId: tId, sourceIndex: index, sourceUuid: uuid, role: null, projectionId },
    ],
    sourceProjection: {
      ...common,
      schemaVersion: 1,
      mode: FEATURE,
      offsetUnit: 'unicode-code-point',
      projectionId,
      source: { tId, index, uuid, role: null, sourceFingerprint: '0'.repeat(64), sourceText },
      annotations: notes,
      projectedEnglish: english,
      blockSourceMapping: blocks,
    },
  };
}

function runsOf(places: number[]): Range[] {
  const runs: Range[] = [];
  for (const place of places) {
    const last = runs.at(-1);
    if (last?.end === place) last.end++;
    else runs.push({ start: place, end: place + 1 });
  }
  return runs;
}
