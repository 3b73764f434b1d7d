import { type Field, readShape, type Shape } from '../http/shape.ts';

export interface Caller {
  accId: number;
}

export interface Route {
  /** "anyone" needs no token. */
  access: 'account' | 'anyone';
  /** The envelope's `data`. */
  answer(source: unknown, inQuery: boolean, caller: Caller): unknown;
}

/** By method and path: "GET /api/user/getStudents". */
export type Routes = Record<string, Route>;

type Answer<Fields> = (fields: Fields, caller: Caller) => unknown;

/** A request of a signed-in account. */
export function route<Fields>(shape: Shape<Fields>, answer: Answer<Fields>): Route {
  return {
    access: 'account',
    answer: (source, inQuery, caller) => answer(readShape(shape, source, inQuery), caller),
  };
}

/** A request that may come without a token. */
export function openRoute<Fields>(shape: Shape<Fields>, answer: Answer<Fields>): Route {
  return { ...route(shape, answer), access: 'anyone' };
}

export type { Field };
