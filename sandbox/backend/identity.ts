import type { Received } from '../http/message.ts';
import type { World } from '../world.ts';
import { studentIds } from './accounts.ts';
import type { Caller } from './routes.ts';
import { Tokens } from './tokens.ts';

/** Knows who sends a request. */
export class Identity {
  readonly tokens: Tokens;
  private world: World;
  constructor(world: World) {
    this.world = world;
    this.tokens = new Tokens(world.store.secret('tokens'));
  }

  /** The account of a request's token, with a new token once the old one has aged. */
  callerOf({ headers }: Received): (Caller & { renewed?: string }) | undefined {
    const now = this.world.now();
    const [, token] = /^Bearer (.+)$/.exec(headers.authorization ?? '') ?? [];
    const session = token && this.tokens.read(token, now);
    if (!session || session.issued < this.world.sessionsSince) return undefined;
    const accId = this.accountNow(session.accId);
    const students = studentIds(this.world, accId);
    if (!students.length) return undefined;
    const renewed = this.tokens.isDueForRenewal(session, now) ? this.tokens.issue(accId, now) : undefined;
    return { accId, students, renewed };
  }

  /** A token outlives the merging of its account into another. */
  private accountNow(accId: number): number {
    const row = this.world.store.sql.get`select intoAccId from mergedAccount where accId = ${accId}`;
    return Number(row?.intoAccId ?? accId);
  }
}
