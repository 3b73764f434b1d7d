import { json, parseJson, type Received, type Reply } from '../http/message.ts';
import { Refusal } from '../http/shape.ts';
import type { World } from '../world.ts';
import { studentIds } from './accounts.ts';
import { catalogueRoutes } from './catalogue.ts';
import { cupRoutes } from './cups.ts';
import { diagnosticRoutes } from './diagnostics.ts';
import { notebookRoutes } from './notebooks.ts';
import { planRoutes } from './plans.ts';
import { practiceRoutes } from './practice.ts';
import type { Caller, Routes } from './routes.ts';
import { signInRoutes } from './signIn.ts';
import { studentRoutes } from './students.ts';
import { Tokens } from './tokens.ts';

const envelope = (code: number, errorMsg: string, data: unknown = null): Reply => ({
  ...json({ code, errorMsg, data }, code),
  note: errorMsg,
});

/** The main back end. */
export class Backend {
  private world: World;
  private tokens: Tokens;
  private routes: Routes;

  constructor(world: World) {
    this.world = world;
    this.tokens = new Tokens(world.store.secret('tokens'));
    this.routes = {
      ...signInRoutes(world, this.tokens),
      ...studentRoutes(world),
      ...planRoutes(world),
      ...catalogueRoutes(world),
      ...practiceRoutes(world),
      ...notebookRoutes(world),
      ...cupRoutes(world),
      ...diagnosticRoutes(),
    };
  }

  answer = (request: Received): Reply => {
    const route = this.routes[`${request.method} ${request.path}`];
    if (!route) return envelope(404, `no such request: ${request.method} ${request.path}`);
    const caller = this.identify(request);
    if (!caller && route.access !== 'anyone') {
      return envelope(401, '登录已过期');
    }
    try {
      const inQuery = request.method === 'GET';
      const source = inQuery ? request.query : parseJson(request.body);
      const data = route.answer(source, inQuery, caller ?? { accId: 0, students: [] }) ?? null;
      return withHeaders(envelope(200, '', data), caller?.renewed);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return envelope(error.code, error.message);
    }
  };

  /** The account of a request's token, with a new token once the old one has aged. */
  identify(request: Received): (Caller & { renewed?: string }) | undefined {
    const now = this.world.now();
    const [, token] = /^Bearer (.+)$/.exec(request.headers.authorization ?? '') ?? [];
    const session = token && this.tokens.read(token, now);
    if (!session) return undefined;
    const { accId } = session;
    const students = studentIds(this.world, accId);
    if (!students.length) return undefined;
    const renewed = this.tokens.isDueForRenewal(session, now) ? this.tokens.issue(accId, now) : undefined;
    return { accId, students, renewed };
  }
}

function withHeaders(reply: Reply, renewed?: string): Reply {
  return renewed ? { ...reply, headers: { ...reply.headers, 'X-New-Token': renewed } } : reply;
}
