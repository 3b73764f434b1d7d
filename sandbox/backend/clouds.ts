import type { Credentials } from '../clouds/credentials.ts';
import { hasFile } from '../files/index.ts';
import { filled, record } from '../http/shape.ts';
import type { World } from '../world.ts';
import { type Routes, route } from './routes.ts';

/** Keys for the speech and storage clouds, and whether a stored file is there yet. */
export const cloudRoutes = (world: World, credentials: Credentials): Routes => ({
  'GET /api/pronunciation/getFederationToken': route(record({}), (_, { accId }) =>
    credentials.issue('speech', accId, world.now()),
  ),
  'GET /api/pronunciation/getCOSToken': route(record({}), (_, { accId }) =>
    credentials.issue('storage', accId, world.now()),
  ),
  'GET /api/roleplay/isCOSfileReady': route(record({ file: filled }), ({ file }) => ({
    ready: hasFile(world, file),
  })),
});
