import { type Field, Refusal, readAs } from '../http/shape.ts';

export interface Caller {
  accId: number;
  /** The ids of the account's students. */
  students: number[];
}

interface Route {
  /** "account" needs a token and serves the account's own students, "reader" any student, "anyone" all the world. */
  access: 'account' | 'reader' | 'anyone';
  /** The envelope's `data`, or the promise of it. */
  answer(source: unknown, inQuery: boolean, caller: Caller): unknown;
}

/** By method and path: "GET /api/user/getStudents". */
export type Routes = Record<string, Route>;

/** A request of a signed-in account. Every `usId` that it carries must be one of the account's students. */
export function route<Fields>(
  read: Field<Fields>,
  answer: (fields: Fields, caller: Caller) => unknown,
  access: Route['access'] = 'account',
): Route {
  return {
    access,
    answer(source, inQuery, caller) {
      const fields = readAs(read, source, inQuery);
      if (access === 'account') for (const entry of [fields].flat()) checkStudent(entry, caller);
      return answer(fields, caller);
    },
  };
}

function checkStudent(fields: unknown, { students }: Caller): void {
  const { usId } = (fields ?? {}) as { usId?: number };
  if (usId !== undefined && !students.includes(usId)) {
    throw new Refusal(`usId: ${usId} is no student of this account`, 403);
  }
}
