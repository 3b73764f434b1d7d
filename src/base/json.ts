/** The object that a JSON text holds. What is missing, or can't be read, is an empty one. */
export function readJson<Value extends object>(text?: string | null): Partial<Value> {
  if (!text) return {};
  try {
    return (JSON.parse(text) as Partial<Value> | null) ?? {};
  } catch (error) {
    console.warn('Not JSON:', error);
    return {};
  }
}
