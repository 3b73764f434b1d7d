import { as, type Fields, listOf, type Reader, readFields, type Shape } from '@/base/reading';

/** Whether the AI service has nothing to say. */
export const isNA = (value: unknown) => typeof value === 'string' && /^\s*na\s*$/i.test(value);

const texts: Reader<string[]> = (value) => {
  const found = listOf(as.text)([value].flat())?.filter((text) => text && !isNA(text));
  return found?.length ? found : undefined;
};

/**
 * Readers for what the AI service says. It may write a number as a text, a list in place of one text or the other way
 * round, and "NA" for nothing.
 */
export const said = {
  /** 0 to 100. */
  score: (value) => {
    if (isNA(value)) return 0;
    const score = as.number(value) ?? -1;
    return score < 0 ? undefined : Math.min(score, 100);
  },
  text: (value) =>
    typeof value === 'string' || as.list(value) ? (texts(value) ?? []).join('\n') : undefined,
  texts,
} satisfies Record<string, Reader<unknown>>;

/**
 * A reply of the AI service, fresh or saved: the named fields in one form, and further ones as they came. Nothing for
 * an error, which the service may report like an answer: it has none of these fields. A field that is there and can't be
 * read is undefined.
 */
export function readReply<Given extends Shape>(reply: unknown, shape: Given): Fields<Given> | undefined {
  const record = as.record(reply);
  if (!record) return undefined;
  const fields = readFields(record, shape);
  const isAnswer = Object.values(fields).some((value) => value !== undefined && value !== '');
  if (!isAnswer) return readReply(record.data, shape);
  const known = Object.entries({ ...record, ...fields }).filter(
    ([name, value]) => value !== undefined || record[name] != null,
  );
  return Object.fromEntries(known) as Fields<Given>;
}
