import { as, withoutNulls } from './reading';

/** The object that a JSON text holds, without its empty fields. What is missing, or can't be read, is an empty one. */
export function readJson<Value extends object>(text?: string | null): Partial<Value> {
  if (!text) return {};
  try {
    const value: unknown = JSON.parse(text);
    return (as.record(value) ? withoutNulls(value as object) : (value ?? {})) as Partial<Value>;
  } catch (error) {
    console.warn('Not JSON:', error);
    return {};
  }
}
