import type { WebSocket } from 'ws';
import { AiService } from './ai/index.ts';
import { Identity } from './backend/identity.ts';
import { Backend } from './backend/index.ts';
import { Credentials } from './clouds/credentials.ts';
import { ObjectStorage } from './clouds/objects.ts';
import { SpeechClouds } from './clouds/speech.ts';
import type { Traffic } from './clouds/stream.ts';
import { StaticFiles } from './files/index.ts';
import { type Received, type Reply, text } from './http/message.ts';
import { filmPage, framePage, sitePage } from './pages/index.ts';
import type { SpeechScripts } from './speech/script.ts';
import type { World } from './world.ts';

interface Service {
  /** As the list of requests names it. */
  name: string;
  answer(): Reply | Promise<Reply>;
}

interface SocketService {
  name: string;
  serve(socket: WebSocket, traffic: Traffic): void;
}

/** All services behind one address; the path tells them apart. */
export class Services {
  private backend: Backend;
  private ai: AiService;
  private files: StaticFiles;
  private speech: SpeechClouds;
  private storage: ObjectStorage;

  constructor(world: World, scripts: SpeechScripts) {
    const identity = new Identity(world);
    const credentials = new Credentials(world.store.secret('clouds'));
    this.backend = new Backend(world, identity, credentials);
    this.ai = new AiService(world, identity);
    this.files = new StaticFiles(world);
    this.speech = new SpeechClouds(world, credentials, scripts);
    this.storage = new ObjectStorage(world, credentials);
  }

  find(request: Received): Service {
    const { method, path } = request;
    const [, first = '', rest = ''] = /^\/([^/]*)\/?(.*)$/s.exec(path) ?? [];
    switch (first) {
      case 'api':
      case 'game':
        return { name: 'backend', answer: () => this.backend.answer(request) };
      case 'ai':
        return { name: 'ai', answer: () => this.ai.answer(rest, request) };
      case 'files':
        return { name: 'files', answer: () => this.files.answer(rest, request) };
      case 'stu':
      case 'photobook':
        if (method !== 'PUT') break;
        return { name: 'storage', answer: () => this.storage.put(request) };
      case 'site':
        return { name: 'site', answer: rest === 'film' ? filmPage : sitePage };
      case '':
        return method === 'POST'
          ? { name: 'sentence', answer: () => this.speech.recognizeSentence(request) }
          : { name: 'frame', answer: () => framePage(process.env.APP_URL || 'http://127.0.0.1:8081') };
    }
    return { name: 'unknown', answer: () => text('not found', 404) };
  }

  findSocket(request: Received): SocketService | undefined {
    if (/^\/soe\/api\/\d+$/.test(request.path)) {
      return { name: 'scoring', serve: (socket, traffic) => this.speech.score(socket, request, traffic) };
    }
    if (/^\/asr\/v2\/\d+$/.test(request.path)) {
      return {
        name: 'recognition',
        serve: (socket, traffic) => this.speech.recognize(socket, request, traffic),
      };
    }
    return undefined;
  }
}
