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
    const { bytes, says } = uploaded(this.world, path) ?? {};
    if (bytes) return Buffer.from(bytes);
    if (says) return this.speak(path, says);
    const file = locate(path);
    if (file === undefined) return undefined;
    return path.startsWith('assets/help/') && path.endsWith('.json') ? withAddresses(file) : readFile(file);
  }

  /** A recording of a sample pupil, made when somebody listens. */
  private async speak(key: string, text: string): Promise<Buffer> {
    const { sayAsChild } = await import('../speech/synthesis.ts');
    const sound = await sayAsChild(text);
    this.world.store.sql.run`update object set bytes = ${sound} where key = ${key}`;
    return sound;
  }
}

/** The study guide names its films by full addresses, which depend on where the sandbox listens. */
async function withAddresses(file: string): Promise<Buffer> {
  const address = `http://127.0.0.1:${process.env.SANDBOX_PORT || 8787}/files/`;
  return Buffer.from((await readFile(file, 'utf8')).replaceAll('{files}', address));
}

export const hasFile = (world: World, path: string): boolean =>
  Boolean(uploaded(world, path) ?? locate(path));

/** An upload is kept as bytes; of a sample pupil's recording it is known what is said in it. */
const uploaded = ({ store }: World, key: string) =>
  store.sql.get`select bytes, says from object where key = ${key}` as
    | { bytes: Uint8Array | null; says: string | null }
    | undefined;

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
