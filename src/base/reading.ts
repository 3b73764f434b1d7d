/** The kinds of values that readers know, by name. */
export interface Kinds {
  text: string;
  number: number;
  flag: boolean;
  record: Record<string, unknown>;
  list: unknown[];
}

/**
 * Readers of single values from outside: a link can't tell a text of digits from a number, and services write one for the
 * other. What doesn't fit is absent.
 */
export const as: { [Kind in keyof Kinds]: (value: unknown) => Kinds[Kind] | undefined } = {
  text: (value) =>
    typeof value === 'string' ? value : /number|boolean/.test(typeof value) ? String(value) : undefined,
  number: (value) => {
    const number = typeof value === 'string' && value.trim() ? Number(value) : value;
    return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
  },
  flag: (value) =>
    typeof value === 'boolean'
      ? value
      : value === 1 || value === 'true'
        ? true
        : value === 0 || value === 'false'
          ? false
          : undefined,
  record: (value) =>
    typeof value === 'object' && value !== null && !Array.isArray(value)
      ? (value as Record<string, unknown>)
      : undefined,
  list: (value) => (Array.isArray(value) ? value : undefined),
};

/** The named fields of a record from outside, each in its type or absent. */
export function readFields<Shape extends Record<string, keyof Kinds>>(value: unknown, shape: Shape) {
  const given = as.record(value) ?? {};
  return Object.fromEntries(Object.entries(shape).map(([name, kind]) => [name, as[kind](given[name])])) as {
    [Name in keyof Shape]?: Kinds[Shape[Name]];
  };
}
