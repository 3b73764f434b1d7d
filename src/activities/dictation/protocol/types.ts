import type { ContentSegment } from '@/base/records';
import type { DictationResult } from '@/practice/results';

export type DictationMode = DictationResult['inputMode'];

/** What the back end sends. Each of its fields is checked before anything is asked of the pupil. */
export interface TextDictationContent {
  /** A list of `DictationItem`, or its JSON text. */
  content?: unknown;
  dictationSource?: {
    requiredFeatures?: unknown;
    requiredProtocolVersion?: unknown;
    reviewStatus?: unknown;
    revision?: unknown;
    reviewLedgerSha256?: unknown;
  } | null;
  dictationProtocol?: {
    version?: unknown;
    features?: unknown;
    exactSourceGaps?: unknown;
    legacyBook?: unknown;
  };
}

/** One sentence; the fields of a sentence that was cut from a printed one are read by `inlineNotes`. */
export interface DictationItem {
  uuid?: unknown;
  content?: string | Partial<ContentSegment>[];
  zh?: unknown;
  wordBlocks?: unknown;
  sourceProjection?: unknown;
  [field: string]: unknown;
}

export interface DictationBlock {
  text: string;
  /** The block's place in the sentence. */
  id: number;
}

/** The white space around the blocks of a sentence; `gaps[0]` follows the first block. */
export interface DictationBlockLayout {
  leading: string;
  gaps: string[];
  trailing: string;
}

export interface DictationQuestion {
  /** The sentence's place in the text. */
  index: number;
  uuid: number;
  english: string;
  chinese: string;
  /** As they are shown. */
  blocks: DictationBlock[];
  /** Absent where the text was only read from marked-up runs. */
  blockLayout?: DictationBlockLayout;
}
