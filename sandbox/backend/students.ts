import { integer, Refusal } from '../http/shape.ts';
import type { World } from '../world.ts';
import { studentRecord, studentsOf } from './accounts.ts';
import { type Routes, route } from './routes.ts';

export const studentRoutes = (world: World): Routes => ({
  'GET /api/user/getStudents': route({ accountId: integer }, ({ accountId }, { accId }) => {
    if (accountId !== accId) throw new Refusal('accountId is not the signed-in account', 403);
    return studentsOf(world, accId).map(studentRecord);
  }),
});
