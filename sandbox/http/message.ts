import type { IncomingHttpHeaders, IncomingMessage, ServerResponse } from 'node:http';

/** A request as every service of the sandbox gets it. */
export interface Received {
  method: string;
  /** Without the query, decoded, with doubled slashes collapsed. */
  path: string;
  /** As it came, for the signatures that cover it. */
  rawUrl: string;
  query: Record<string, string>;
  headers: IncomingHttpHeaders;
  body: Buffer;
}

export interface Reply {
  status: number;
  headers?: Record<string, string>;
  body?: string | Buffer;
  /** For the log: why the request was refused. */
  note?: string;
}

const LARGEST_BODY = 64 * 1024 * 1024;

export async function readRequest(request: IncomingMessage): Promise<Received> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > LARGEST_BODY) throw new Error(`a body above ${LARGEST_BODY} bytes`);
    chunks.push(chunk);
  }
  return { ...readHead(request), body: Buffer.concat(chunks) };
}

/** Everything but the body: a socket's opening request has none. */
export function readHead(request: IncomingMessage): Received {
  const rawUrl = request.url ?? '/';
  const [rawPath = '/', ...rest] = rawUrl.split('?');
  return {
    method: request.method ?? 'GET',
    path: decodePath(rawPath).replace(/\/{2,}/g, '/'),
    rawUrl,
    query: Object.fromEntries(new URLSearchParams(rest.join('?'))),
    headers: request.headers,
    body: Buffer.alloc(0),
  };
}

function decodePath(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}

export function json(value: unknown, status = 200): Reply {
  return {
    status,
    headers: { 'Content-Type': 'application/json; charset=utf-8' },
    body: JSON.stringify(value),
  };
}

export function text(body: string, status = 200, type = 'text/plain'): Reply {
  return { status, headers: { 'Content-Type': `${type}; charset=utf-8` }, body };
}

export function parseJson(body: Buffer): unknown {
  if (!body.length) return undefined;
  try {
    return JSON.parse(body.toString('utf8'));
  } catch {
    return undefined;
  }
}

export function send(response: ServerResponse, reply: Reply, bodiless: boolean): void {
  const body = typeof reply.body === 'string' ? Buffer.from(reply.body) : (reply.body ?? Buffer.alloc(0));
  response.writeHead(reply.status, { ...reply.headers, 'Content-Length': body.length });
  response.end(bodiless ? undefined : body);
}
