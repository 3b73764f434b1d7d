import type { PracticeParams, SourceTab } from '@/base/records';

const tabs: readonly unknown[] = ['study', 'word', 'other'];

/** The tab that a study record counts for. */
export function normalizeSourceTab(value: unknown): SourceTab {
  return tabs.includes(value) ? (value as SourceTab) : 'unknown';
}

interface RecordTagger {
  <Body extends object>(bodies: Body[]): (Body & { sourceTab: SourceTab })[];
  <Body extends object>(body: Body): Body & { sourceTab: SourceTab };
}

/** Fixes the visit's tab now, for all records that it will send. */
export function capturePracticeSource(params?: Pick<PracticeParams, 'sourceTab'>): RecordTagger {
  const sourceTab = normalizeSourceTab(params?.sourceTab);
  const tag = (body: object) =>
    Array.isArray(body) ? body.map((one: object) => ({ ...one, sourceTab })) : { ...body, sourceTab };
  return tag as RecordTagger;
}

/** What came through a link or a notebook never counts as started from the Study or Word tab. */
export function withoutSharedSource<Params extends object>(params: Params): Params & { sourceTab: 'other' } {
  return { ...params, sourceTab: 'other' };
}
