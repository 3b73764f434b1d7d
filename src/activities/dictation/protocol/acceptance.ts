import { isFilled, isRecord, isSha256 } from './check';
import type { TextDictationContent } from './types';

/** Sentences may be cut from printed ones with Chinese notes in brackets. Every request says that the app knows it. */
export const INLINE_NOTE_FEATURE = 'same-source-inline-note-v1';

/** The one textbook whose dictations are older than the protocol. */
const LEGACY_BOOK = 690011;

export function hasHistoricalDictationProtocol(
  { dictationProtocol, dictationSource: source }: TextDictationContent,
  tbuId: number,
  tbcId: number,
): boolean {
  const unit = tbcId >= 100_000 ? Math.floor(tbcId / 100_000) : tbuId;
  const asksForNothing =
    source === undefined ||
    (isRecord(source) &&
      !Object.hasOwn(source, 'requiredProtocolVersion') &&
      (source.requiredFeatures === undefined || isEmptyList(source.requiredFeatures)));
  return (
    Number.isInteger(unit) &&
    Math.floor(unit / 100) === LEGACY_BOOK &&
    dictationProtocol?.version === 0 &&
    dictationProtocol.legacyBook === LEGACY_BOOK &&
    asksForNothing
  );
}

const isEmptyList = (value: unknown) => Array.isArray(value) && value.length === 0;

/** The approved state of the text, which answers repeat; nothing for a text that isn't approved. */
export function dictationDatasetRevision({
  dictationSource: source,
}: TextDictationContent): string | undefined {
  const isApproved = source?.reviewStatus === 'approved' && isSha256(source.reviewLedgerSha256);
  return isApproved && isFilled(source.revision) ? source.revision : undefined;
}

/** Whether the text asks for nothing that the app doesn't know or the back end doesn't offer. */
export function supportedDictationFeatures({
  dictationSource,
  dictationProtocol,
}: TextDictationContent): boolean {
  const { requiredFeatures: required = [] } = dictationSource ?? {};
  const { features: offered = [] } = dictationProtocol ?? {};
  if (!Array.isArray(required) || !Array.isArray(offered)) return false;
  return (
    required.length < 2 && required.every((name) => name === INLINE_NOTE_FEATURE && offered.includes(name))
  );
}

export const hasDictationProtocolV1 = (content: TextDictationContent): boolean =>
  supportedDictationFeatures(content) &&
  content.dictationSource?.requiredProtocolVersion === 1 &&
  content.dictationProtocol?.version === 1 &&
  content.dictationProtocol.exactSourceGaps === true &&
  dictationDatasetRevision(content) !== undefined;
