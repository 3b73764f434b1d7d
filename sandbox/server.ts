import { mkdirSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { Backend } from './backend/index.ts';
import { SAMPLE_IDENTITY } from './backend/signIn.ts';
import { Catalogue } from './catalogue.ts';
import * as content from './content/index.ts';
import { StaticFiles } from './files/index.ts';
import { allowOrigin, preflight } from './http/cors.ts';
import { Journal } from './http/journal.ts';
import { type Received, type Reply, readRequest, send, text } from './http/message.ts';
import { Refusal } from './http/shape.ts';
import { seed } from './seed/index.ts';
import { Store } from './store.ts';
import { throwSwitch } from './switches.ts';
import type { World } from './world.ts';

export interface SandboxOptions {
  /** 0 takes any free port. */
  port: number;
  /** The folder of the data; without one everything is forgotten at the end. */
  data?: string;
  /** Gets one line for each request. */
  log?(line: string): void;
  now?(): number;
}

interface Service {
  name: string;
  answer(): Reply | Promise<Reply>;
}

export interface Sandbox {
  port: number;
  url: string;
  close(): Promise<void>;
}

export async function startSandbox({ port, data, log, now = Date.now }: SandboxOptions): Promise<Sandbox> {
  if (data) mkdirSync(data, { recursive: true });
  const store = new Store(data ? join(data, 'sandbox.db') : ':memory:');
  const catalogue = new Catalogue(content);
  const world: World = { store, catalogue, now, signInAs: SAMPLE_IDENTITY, practising: new Map() };
  seed(world);
  const journal = new Journal();
  const backend = new Backend(world);
  const files = new StaticFiles(world);

  function serviceOf(request: Received): Service {
    const { path } = request;
    if (/^\/(api|game)\//.test(path)) return { name: 'backend', answer: () => backend.answer(request) };
    if (path.startsWith('/files/')) {
      return { name: 'files', answer: () => files.answer(path.slice('/files/'.length), request) };
    }
    return { name: 'unknown', answer: () => text('not found', 404) };
  }

  async function answer(request: Received): Promise<Reply | 'drop'> {
    if (request.path.startsWith('/_sandbox/')) return throwSwitch(world, journal, request);
    if (request.method === 'OPTIONS') return preflight();
    const service = serviceOf(request);
    journal.note(service.name, request, now());
    const script = journal.take(request);
    if (script?.delay) await sleep(script.delay);
    if (script?.drop) return 'drop';
    const reply = script?.reply ?? (await service.answer());
    return { ...reply, headers: { ...reply.headers, ...script?.headers } };
  }

  async function serve(request: IncomingMessage, response: ServerResponse) {
    const received = await readRequest(request);
    const reply = await answer(received);
    const status = reply === 'drop' ? 'dropped' : reply.status;
    if (!received.path.startsWith('/_sandbox/'))
      log?.(
        [received.method, received.path, status, reply !== 'drop' && reply.note].filter(Boolean).join(' '),
      );
    if (reply === 'drop') request.destroy();
    else send(response, allowOrigin(received, reply), received.method === 'HEAD');
  }

  const server = createServer((request, response) => {
    serve(request, response).catch((error: unknown) => {
      log?.(`${request.method} ${request.url?.split('?')[0]} failed: ${String(error)}`);
      response.writeHead(error instanceof Refusal ? 400 : 500).end(String(error));
    });
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  const opened = (server.address() as AddressInfo).port;

  return {
    port: opened,
    url: `http://127.0.0.1:${opened}`,
    async close() {
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
      store.close();
    },
  };
}
