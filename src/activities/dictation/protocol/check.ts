export type Fields = Record<string, unknown>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const hasExactly = (value: unknown, ...names: string[]): value is Fields =>
  isRecord(value) &&
  Object.keys(value).length === names.length &&
  names.every((name) => Object.hasOwn(value, name));

export const isFilled = (value: unknown): value is string => typeof value === 'string' && value.trim() !== '';

/** A text that neither begins nor ends with white space. */
export const isTrimmed = (value: unknown): value is string => isFilled(value) && value.trim() === value;

export const isId = (value: unknown): value is number => Number.isSafeInteger(value) && (value as number) > 0;

export const isSha256 = (value: unknown): boolean =>
  typeof value === 'string' && /^[0-9a-f]{64}$/.test(value);
