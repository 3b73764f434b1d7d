import type { Credentials } from '../clouds/credentials.ts';
import { json, parseJson, type Received, type Reply } from '../http/message.ts';
import { Refusal } from '../http/shape.ts';
import type { World } from '../world.ts';
import { bindingRoutes } from './binding.ts';
import { catalogueRoutes } from './catalogue.ts';
import { cloudRoutes } from './clouds.ts';
import { cupRoutes } from './cups.ts';
import { diagnosticRoutes } from './diagnostics.ts';
import { dictationRoutes } from './dictation.ts';
import { favouriteRoutes } from './favourites.ts';
import type { Identity } from './identity.ts';
import { notebookRoutes } from './notebooks.ts';
import { petRoutes } from './pets.ts';
import { planRoutes } from './plans.ts';
import { practiceRoutes } from './practice.ts';
import type { Routes } from './routes.ts';
import { signInRoutes } from './signIn.ts';
import { studentRoutes } from './students.ts';
import { studyReportRoutes } from './studyReports.ts';
import { teamRoutes } from './teams.ts';
import { wordbankRoutes } from './wordbank.ts';

const envelope = (code: number, errorMsg: string, data: unknown = null): Reply => ({
  ...json({ code, errorMsg, data }, code),
  note: errorMsg,
});

/** The main back end. */
export class Backend {
  private identity: Identity;
  private routes: Routes;

  constructor(world: World, identity: Identity, credentials: Credentials) {
    this.identity = identity;
    this.routes = {
      ...signInRoutes(world, identity.tokens),
      ...bindingRoutes(world),
      ...studentRoutes(world),
      ...planRoutes(world),
      ...catalogueRoutes(world),
      ...practiceRoutes(world),
      ...dictationRoutes(world),
      ...favouriteRoutes(world),
      ...notebookRoutes(world),
      ...wordbankRoutes(world),
      ...cupRoutes(world),
      ...petRoutes(world),
      ...teamRoutes(world),
      ...cloudRoutes(world, credentials),
      ...studyReportRoutes(world),
      ...diagnosticRoutes(),
    };
  }

  answer = (request: Received): Reply => {
    const { method, path } = request;
    const [, folder, id] = /^(.*\/)(\d+)$/.exec(path) ?? [];
    const route = this.routes[id ? `${method} ${folder}{id}` : `${method} ${path}`];
    if (!route) return envelope(404, `no such request: ${method} ${path}`);
    const caller = this.identity.callerOf(request);
    if (!caller && route.access !== 'anyone') {
      return envelope(401, '登录已过期');
    }
    try {
      const inQuery = method === 'GET';
      const source = id ? { id: Number(id) } : inQuery ? request.query : parseJson(request.body);
      const data = route.answer(source, inQuery, caller ?? { accId: 0, students: [] }) ?? null;
      return withHeaders(envelope(200, '', data), caller?.renewed);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return envelope(error.code, error.message);
    }
  };
}

function withHeaders(reply: Reply, renewed?: string): Reply {
  return renewed ? { ...reply, headers: { ...reply.headers, 'X-New-Token': renewed } } : reply;
}
