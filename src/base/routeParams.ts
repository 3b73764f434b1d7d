import { as, readFields } from './reading';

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
export const readParams = readFields;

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
  if (typeof value !== 'string') return as.record(value) ?? {};
  try {
    return as.record(JSON.parse(value.startsWith('{') ? value : decodeURIComponent(value))) ?? {};
  } catch {
    return {};
  }
}
