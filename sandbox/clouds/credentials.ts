import { createHmac } from 'node:crypto';

const LIFETIME = 3600;

type Scope = 'speech' | 'storage';

export interface Keys {
  secretKey: string;
  accId: number;
}

/** Keys for an hour. They follow from their own id, so nothing has to be remembered to check them. */
export class Credentials {
  private secret: string;
  constructor(secret: string) {
    this.secret = secret;
  }

  issue(scope: Scope, accId: number, now: number) {
    const expiredTime = Math.floor(now / 1000) + LIFETIME;
    const tmpSecretId = `AKID${scope}-${accId}-${expiredTime}`;
    const credentials = {
      tmpSecretId,
      tmpSecretKey: this.keyOf(tmpSecretId),
      token: this.tokenOf(tmpSecretId),
    };
    return { credentials, expiredTime };
  }

  /** The key behind an id and a token that belong together and still hold. */
  find(scope: Scope, secretId = '', token = '', now = 0): Keys | undefined {
    const [, givenScope, accId, expiredTime] = /^AKID(\w+)-(\d+)-(\d+)$/.exec(secretId) ?? [];
    if (givenScope !== scope || Number(expiredTime) * 1000 <= now || token !== this.tokenOf(secretId)) {
      return undefined;
    }
    return { secretKey: this.keyOf(secretId), accId: Number(accId) };
  }

  private keyOf(secretId: string): string {
    return createHmac('sha256', this.secret).update(secretId).digest('hex').slice(0, 32);
  }

  /** Ends in "=" and holds "+": a token that is sent without encoding fails. */
  private tokenOf(secretId: string): string {
    return `+${createHmac('sha256', this.secret).update(`token ${secretId}`).digest('base64')}`;
  }
}
