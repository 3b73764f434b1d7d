import { statSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { type Received, type Reply, text } from '../http/message.ts';
import type { World } from '../world.ts';
import { contentType } from './types.ts';

// The storage holds the pictures that the app carries too: shared cards show them from there.
const FOLDERS = [
  { prefix: '', folder: join(import.meta.dirname, '../static/') },
  { prefix: 'assets/', folder: join(import.meta.dirname, '../../src/assets/img/') },
];

/** The static storage. What pupils uploaded is read back from the same addresses. */
export class StaticFiles {
  private world: World;
  constructor(world: World) {
    this.world = world;
  }

  /** @param path below the storage's base address */
  async answer(path: string, request: Received): Promise<Reply> {
    if (request.method !== 'GET' && request.method !== 'HEAD') return text('method not allowed', 405);
    const body = await this.read(path);
    return body
      ? part(body, contentType(path, body), request.headers.range)
      : text(`no such file: ${path}`, 404);
  }

  private async read(path: string): Promise<Buffer | undefined> {
    const { bytes, copyOf = path } = uploaded(this.world, path);
    if (bytes) return bytes;
    const file = locate(copyOf);
    if (file === undefined) return undefined;
    return path.startsWith('assets/help/') && path.endsWith('.json') ? withAddresses(file) : readFile(file);
  }
}

/** The study guide names its films by full addresses, which depend on where the sandbox listens. */
async function withAddresses(file: string): Promise<Buffer> {
  const address = `http://127.0.0.1:${process.env.SANDBOX_PORT || 8787}/files/`;
  return Buffer.from((await readFile(file, 'utf8')).replaceAll('{files}', address));
}

export function hasFile(world: World, path: string): boolean {
  const { bytes, copyOf = path } = uploaded(world, path);
  return Boolean(bytes ?? locate(copyOf));
}

/** An upload is kept as bytes, or, for the sample pupil's recordings, names the static file that stands in for it. */
function uploaded({ store }: World, key: string): { bytes?: Buffer; copyOf?: string } {
  const row = store.sql.get`select bytes, copyOf from object where key = ${key}`;
  if (row?.bytes) return { bytes: Buffer.from(row.bytes as Uint8Array) };
  return row ? { copyOf: row.copyOf as string } : {};
}

/** The file behind a storage path; nothing outside the storage's own folders. */
function locate(path: string): string | undefined {
  return FOLDERS.filter(({ prefix }) => path.startsWith(prefix))
    .map(({ prefix, folder }) => ({ folder, file: join(folder, path.slice(prefix.length)) }))
    .find(({ folder, file }) => file.startsWith(folder) && !file.includes('\0') && isFile(file))?.file;
}

const isFile = (path: string) => statSync(path, { throwIfNoEntry: false })?.isFile() ?? false;

/** Players ask for a sound or a video piece by piece, and can't move within one that comes whole. */
function part(body: Buffer, type: string, range?: string): Reply {
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes', 'Cache-Control': 'max-age=300' };
  const [, first = '', last = ''] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? [];
  if (!first && !last) return { status: 200, headers, body };
  const start = first ? Number(first) : Math.max(body.length - Number(last), 0);
  const end = first && last ? Math.min(Number(last), body.length - 1) : body.length - 1;
  if (start > end) {
    return { status: 416, headers: { ...headers, 'Content-Range': `bytes */${body.length}` } };
  }
  return {
    status: 206,
    headers: { ...headers, 'Content-Range': `bytes ${start}-${end}/${body.length}` },
    body: body.subarray(start, end + 1),
  };
}
