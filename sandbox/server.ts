import { mkdirSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import type { Duplex } from 'node:stream';
import { setTimeout as sleep } from 'node:timers/promises';
import { WebSocketServer } from 'ws';
import { SAMPLE_STUDENT } from './backend/signIn.ts';
import { Catalogue } from './catalogue.ts';
import { isRefusal } from './clouds/stream.ts';
import * as content from './content/index.ts';
import { allowOrigin, isFromHere, preflight } from './http/cors.ts';
import { Journal } from './http/journal.ts';
import { type Received, type Reply, readHead, readRequest, send } from './http/message.ts';
import { Refusal } from './http/shape.ts';
import { OwnUnits } from './ownUnits.ts';
import { seed } from './seed/index.ts';
import { Services } from './services.ts';
import { SpeechScripts } from './speech/script.ts';
import { Store } from './store.ts';
import { Switches } from './switches.ts';
import type { World } from './world.ts';

interface SandboxOptions {
  /** 0 takes any free port. */
  port: number;
  /** The folder of the data. */
  data: string;
  /** Gets one line for each request. */
  log(line: string): void;
}

interface Sandbox {
  url: string;
  close(): Promise<void>;
}

export async function startSandbox({ port, data, log }: SandboxOptions): Promise<Sandbox> {
  mkdirSync(data, { recursive: true });
  const store = new Store(join(data, 'sandbox.db'));
  const world: World = {
    store,
    catalogue: new Catalogue(content, new OwnUnits(store)),
    now: () => Date.now() + world.ahead,
    ahead: 0,
    signInAs: SAMPLE_STUDENT,
    sessionsSince: 0,
    practising: new Map(),
  };
  seed(world);
  const journal = new Journal();
  const scripts = new SpeechScripts();
  const services = new Services(world, scripts);
  const switches = new Switches(world, journal, scripts);
  const sockets = new WebSocketServer({ noServer: true });

  async function answer(request: Received): Promise<Reply | undefined> {
    if (request.path.startsWith('/_sandbox/')) return switches.answer(request);
    if (request.method === 'OPTIONS') return preflight();
    const service = services.find(request);
    journal.note(service.name, request, world.now());
    const script = journal.take(request);
    if (script?.delay) await sleep(script.delay);
    if (script?.drop) return undefined;
    const reply = script?.reply ?? (await service.answer());
    return { ...reply, headers: { ...reply.headers, ...script?.headers } };
  }

  async function serve(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const received = await readRequest(request);
    const { method, path } = received;
    const reply = await answer(received);
    if (method !== 'OPTIONS' && !path.startsWith('/_sandbox/')) {
      log(`${method} ${path} ${reply?.status ?? 'dropped'}${reply?.note ? ` refused: ${reply.note}` : ''}`);
    }
    if (reply) send(response, allowOrigin(received, reply), method === 'HEAD');
    else response.destroy();
  }

  async function openSocket(request: IncomingMessage, connection: Duplex, head: Buffer): Promise<void> {
    const received = readHead(request);
    const service = services.findSocket(received);
    const script = journal.take(received);
    const traffic = { frames: 0, bytes: 0, ended: false };
    journal.note(service?.name ?? 'unknown', received, world.now()).body = traffic;
    if (script?.delay) await sleep(script.delay);
    if (!service || script?.drop || script?.reply) {
      const status = script?.reply?.status ?? 404;
      if (!script?.drop) connection.write(`HTTP/1.1 ${status} Refused\r\nConnection: close\r\n\r\n`);
      connection.destroy();
      log(`SOCKET ${received.path} ${script?.drop ? 'dropped' : status}`);
      return;
    }
    sockets.handleUpgrade(request, connection, head, (socket) => {
      socket.on('error', () => socket.terminate());
      socket.on('close', (code, reason) => {
        log(`SOCKET ${received.path} ${isRefusal(code) ? 'refused:' : 'closed'} ${code} ${reason}`.trimEnd());
      });
      service.serve(socket, traffic);
    });
  }

  const server = createServer((request, response) => {
    if (!isFromHere(request.headers)) {
      response.writeHead(403).end('The sandbox answers pages of this machine and its network only.');
      return;
    }
    serve(request, response).catch((error: unknown) => {
      log(`${request.method} ${readHead(request).path} failed: ${String(error)}`);
      response.writeHead(error instanceof Refusal ? 400 : 500).end(String(error));
    });
  });
  server.on('upgrade', (request, connection, head) => {
    connection.on('error', () => connection.destroy());
    if (!isFromHere(request.headers)) {
      connection.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
      return;
    }
    openSocket(request, connection, head).catch(() => connection.destroy());
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });

  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    async close() {
      for (const socket of sockets.clients) socket.terminate();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
      world.store.close();
    },
  };
}
