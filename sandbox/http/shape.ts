/** A request that the service doesn't answer as asked. The message names what is wrong. */
export class Refusal extends Error {
  override name = 'Refusal';
  readonly code: number;
  constructor(message: string, code = 400) {
    super(message);
    this.code = code;
  }
}

/** Reads one field, or throws the words for what was expected. In a query every value is text. */
export type Field<Value> = (value: unknown, inQuery: boolean) => Value;

export type Shape<Fields> = { [Name in keyof Fields]: Field<Fields[Name]> };

class Mismatch extends Error {}

function field<Value>(expected: string, read: Field<Value | undefined>): Field<Value> {
  return (value, inQuery) => {
    const result = read(value, inQuery);
    if (result === undefined) throw new Mismatch(expected);
    return result;
  };
}

const NUMBER_TEXT = /^-?\d+(\.\d+)?$/;

export const number = field('a number', (value, inQuery) => {
  const read = inQuery && typeof value === 'string' && NUMBER_TEXT.test(value) ? Number(value) : value;
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
});

export const integer = field('a whole number', (value, inQuery) => {
  const read = inQuery && typeof value === 'string' && NUMBER_TEXT.test(value) ? Number(value) : value;
  return Number.isSafeInteger(read) ? (read as number) : undefined;
});

export const flag = field('true or false', (value, inQuery) => {
  if (inQuery) return value === 'true' ? true : value === 'false' ? false : undefined;
  return typeof value === 'boolean' ? value : undefined;
});

export const string = field('a text', (value) => (typeof value === 'string' ? value : undefined));

export const filled = field('a text that is not empty', (value) =>
  typeof value === 'string' && value.trim() ? value : undefined,
);

/** An id that some callers hold as a number and others as text. */
export const anyId = field('an id', (value) => {
  if (typeof value === 'string' && value) return value;
  return typeof value === 'number' ? String(value) : undefined;
});

/** A text that holds JSON. */
export const jsonText = field('a JSON text', (value) => {
  if (typeof value !== 'string') return undefined;
  try {
    return { text: value, value: JSON.parse(value) as unknown };
  } catch {
    return undefined;
  }
});

export const anything: Field<unknown> = (value) => value;

export function within(low: number, high: number): Field<number> {
  return field(`a number from ${low} to ${high}`, (value, inQuery) => {
    const read = number(value, inQuery);
    return read >= low && read <= high ? read : undefined;
  });
}

export function oneOf<const Value extends string | number | boolean>(...values: Value[]): Field<Value> {
  return field(`one of ${values.map((value) => JSON.stringify(value)).join(', ')}`, (value, inQuery) =>
    values.find((known) => known === value || (inQuery && String(known) === value)),
  );
}

export function optional<Value>(read: Field<Value>): Field<Value | undefined> {
  // A query writes a field without a value as "undefined".
  return (value, inQuery) =>
    value === undefined || value === null || (inQuery && value === 'undefined')
      ? undefined
      : read(value, inQuery);
}

export function listOf<Value>(read: Field<Value>): Field<Value[]> {
  return (value, inQuery) => {
    if (!Array.isArray(value)) throw new Mismatch('a list');
    return value.map((entry, index) => {
      try {
        return read(entry, inQuery);
      } catch (error) {
        throw error instanceof Mismatch ? new Mismatch(`at ${index} ${error.message}`) : error;
      }
    });
  };
}

/** Reads a request's fields, or refuses it with a message that names the first wrong one. */
export function readShape<Fields>(shape: Shape<Fields>, source: unknown, inQuery = false): Fields {
  if (typeof source !== 'object' || source === null || Array.isArray(source)) {
    throw new Refusal('the body must be a JSON object');
  }
  const record = source as Record<string, unknown>;
  const result: Partial<Fields> = {};
  for (const name in shape) {
    const value = record[name];
    try {
      result[name] = shape[name](value, inQuery);
    } catch (error) {
      if (!(error instanceof Mismatch)) throw error;
      const got = value === undefined ? 'is missing' : `is ${JSON.stringify(value)?.slice(0, 60)}`;
      throw new Refusal(`${name} ${got}, expected ${error.message}`);
    }
  }
  return result as Fields;
}
