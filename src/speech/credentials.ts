import { recordOf } from '@/base/reading';
import type { ApiClient } from '@/net/http/ApiClient';

/** What the back end lends for an hour, to sign requests on the phone. None of it ever reaches a log line. */
export interface TemporaryCredentials {
  secretId: string;
  /** The key that signs requests. It is never sent. */
  secretKey: string;
  token: string;
  /** Milliseconds since 1970. */
  expiredTime: number;
}

/** Credentials for one transfer to or from the object storage. */
export interface StorageCredentials {
  tmpSecretId: string;
  tmpSecretKey: string;
  sessionToken: string;
  /** Seconds since 1970. */
  startTime: number;
  /** As the back end sent it. */
  expiredTime?: number;
}

interface Lent {
  credentials?: { tmpSecretId?: string; tmpSecretKey?: string; token?: string };
  /** Since 1970, in seconds or milliseconds. */
  expiredTime?: number;
}

const readLent = recordOf<Lent>({
  credentials: recordOf<NonNullable<Lent['credentials']>>({
    tmpSecretId: 'text',
    tmpSecretKey: 'text',
    token: 'text',
  }),
});

type Client = Pick<ApiClient, 'get'>;

/** Credentials are renewed so many ms before they expire. */
const MARGIN = 5 * 60_000;

/** Above this an epoch time is in milliseconds. */
const FIRST_MILLISECONDS = 1e12;

/** The credentials for scoring and recognition, kept while they hold and the same account is signed in. */
export class SpeechCredentials {
  private lent?: { owner: number | null; credentials: TemporaryCredentials };

  constructor(
    private client: Client,
    private accountId: () => number | null,
  ) {}

  getFederationToken = async (): Promise<TemporaryCredentials> => {
    const owner = this.accountId();
    const { lent } = this;
    if (lent?.owner === owner && lent.credentials.expiredTime - Date.now() > MARGIN) return lent.credentials;
    const credentials = await this.borrow();
    this.lent = { owner, credentials };
    return credentials;
  };

  /** After a refusal of the service: a phone whose clock is slow would take old credentials for valid. */
  forget = (): void => {
    this.lent = undefined;
  };

  private async borrow(): Promise<TemporaryCredentials> {
    const reply = readLent(await this.client.get('/api/pronunciation/getFederationToken'));
    const { tmpSecretId, tmpSecretKey, token } = reply?.credentials ?? {};
    const [secretId, secretKey, pass] = [tmpSecretId, tmpSecretKey, token].map((text) => text?.trim());
    if (!secretId || !secretKey || !pass) throw new Error('临时凭证不完整');
    const time = Number(reply?.expiredTime ?? 0);
    return { secretId, secretKey, token: pass, expiredTime: time > FIRST_MILLISECONDS ? time : time * 1000 };
  }
}

/** Fresh credentials for one transfer to or from the object storage, or nothing. */
export async function borrowStorageCredentials(client: Client): Promise<StorageCredentials | undefined> {
  try {
    const reply = readLent(await client.get('/api/pronunciation/getCOSToken'));
    const { tmpSecretId, tmpSecretKey, token = '' } = reply?.credentials ?? {};
    if (!tmpSecretId || !tmpSecretKey) throw new Error('API 返回数据格式不正确');
    const startTime = Math.floor(Date.now() / 1000);
    return { tmpSecretId, tmpSecretKey, sessionToken: token, startTime, expiredTime: reply?.expiredTime };
  } catch (error) {
    console.warn('获取 COS 临时凭证失败:', (error as Error).message);
    return undefined;
  }
}
