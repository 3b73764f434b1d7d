import { createHmac, timingSafeEqual } from 'node:crypto';

const DAY = 24 * 3600 * 1000;
const LIFETIME = 30 * DAY;
const RENEW_AFTER = DAY;

interface Session {
  accId: number;
  issued: number;
}

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** Session tokens of three parts that carry their own proof. */
export class Tokens {
  private key: string;
  constructor(key: string) {
    this.key = key;
  }

  issue(accId: number, now: number): string {
    const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ accId, issued: now })}`;
    return `${content}.${this.sign(content)}`;
  }

  /** The session behind a token, or nothing for one that is forged or too old. */
  read(token: string, now: number): Session | undefined {
    const end = token.lastIndexOf('.');
    const content = token.slice(0, Math.max(end, 0));
    const given = Buffer.from(token.slice(end + 1));
    const right = Buffer.from(this.sign(content));
    if (given.length !== right.length || !timingSafeEqual(given, right)) return undefined;
    const payload = content.split('.')[1] ?? '';
    const session = JSON.parse(Buffer.from(payload, 'base64url').toString()) as Session;
    return now - session.issued < LIFETIME ? session : undefined;
  }

  isDueForRenewal(session: Session, now: number): boolean {
    return now - session.issued > RENEW_AFTER;
  }

  private sign(content: string): string {
    return createHmac('sha256', this.key).update(content).digest('base64url');
  }
}
