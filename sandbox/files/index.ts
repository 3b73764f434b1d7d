import { readFile } from 'node:fs/promises';
import { join, normalize, sep } from 'node:path';
import { type Received, type Reply, text } from '../http/message.ts';
import type { World } from '../world.ts';
import { contentType } from './types.ts';

const ROOT = join(import.meta.dirname, '../static');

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
    return body ? part(body, contentType(path), request.headers.range) : text(`no such file: ${path}`, 404);
  }

  async read(path: string): Promise<Buffer | undefined> {
    const { sql } = this.world.store;
    const uploaded = sql.get`select bytes, copyOf from object where key = ${path}`;
    if (uploaded?.bytes) return Buffer.from(uploaded.bytes as Uint8Array);
    return readBelow(ROOT, (uploaded?.copyOf as string | undefined) ?? path);
  }
}

async function readBelow(root: string, path: string): Promise<Buffer | undefined> {
  const file = normalize(join(root, path));
  if (!file.startsWith(root + sep) || file.includes('\0')) return undefined;
  try {
    return await readFile(file);
  } catch (error) {
    const { code } = error as NodeJS.ErrnoException;
    if (code === 'ENOENT' || code === 'EISDIR' || code === 'ENOTDIR') return undefined;
    throw error;
  }
}

/** Players ask for a sound or a video piece by piece, and can't move within one that comes whole. */
export function part(body: Buffer, type: string, range?: string): Reply {
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes', 'Cache-Control': 'no-cache' };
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
