interface Kinds {
  text: string;
  number: number;
  flag: boolean;
  record: Record<string, unknown>;
  list: unknown[];
}

const convert: { [Kind in keyof Kinds]: (value: unknown) => Kinds[Kind] | undefined } = {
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

/** What the navigator hands to every page. */
export interface PageProps {
  route: { params?: unknown };
}

/**
 * A page's parameters in the types that it needs. A link can't tell a text of digits from a number, and may hold
 * anything at all: what doesn't fit is absent.
 *
 *     const { title, url } = readParams(route.params, { title: 'text', url: 'text' });
 */
export function readParams<Shape extends Record<string, keyof Kinds>>(params: unknown, shape: Shape) {
  const given = convert.record(params) ?? {};
  return Object.fromEntries(
    Object.entries(shape).map(([name, kind]) => [name, convert[kind](given[name])]),
  ) as { [Name in keyof Shape]?: Kinds[Shape[Name]] };
}

/** A text that its sender may have encoded for a link. */
export function decodedText(text = ''): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** A record that came as it is or as JSON text, which links encode. One that can't be read is empty. */
export function decodedRecord(value: unknown): Record<string, unknown> {
  if (typeof value !== 'string') return convert.record(value) ?? {};
  try {
    return convert.record(JSON.parse(value.startsWith('{') ? value : decodeURIComponent(value))) ?? {};
  } catch {
    return {};
  }
}
