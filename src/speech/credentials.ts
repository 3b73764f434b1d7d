import type { ApiClient } from '@/net/http/ApiClient';

/** Keys that the back end lends for an hour, to sign requests on the phone. They never reach a log line. */
export interface CloudKeys {
  secretId: string;
  /** Signs, and is never sent. */
  secretKey: string;
  token: string;
}

interface Lent {
  credentials?: { tmpSecretId?: string; tmpSecretKey?: string; token?: string };
  /** Since 1970, in seconds or milliseconds. */
  expiredTime?: number;
}

type Client = Pick<ApiClient, 'get'>;

/** Keys are renewed so many ms before they expire. */
const MARGIN = 5 * 60_000;

/** Above this an epoch time is in milliseconds. */
const FIRST_MILLISECONDS = 1e12;

async function borrow(client: Client, name: 'getFederationToken' | 'getCOSToken') {
  const lent = await client.get<Lent | null>(`/api/pronunciation/${name}`);
  const read = (field: 'tmpSecretId' | 'tmpSecretKey' | 'token') => lent?.credentials?.[field]?.trim() ?? '';
  const keys: CloudKeys = {
    secretId: read('tmpSecretId'),
    secretKey: read('tmpSecretKey'),
    token: read('token'),
  };
  if (!keys.secretId || !keys.secretKey || !keys.token) throw new Error('临时凭证不完整');
  const time = Number(lent?.expiredTime ?? 0);
  return { keys, expires: time > FIRST_MILLISECONDS ? time : time * 1000 };
}

/** Keys of the object storage: fresh ones for every transfer. */
export const borrowStorageKeys = async (client: Client) => (await borrow(client, 'getCOSToken')).keys;

/** Keys of scoring and recognition, kept while they hold and the same account is signed in. */
export class SpeechKeys {
  private lent?: { owner: number | null; keys: CloudKeys; expires: number };

  constructor(
    private client: Client,
    private accountId: () => number | null,
  ) {}

  get = async (): Promise<CloudKeys> => {
    const owner = this.accountId();
    if (this.lent?.owner === owner && this.lent.expires - Date.now() > MARGIN) return this.lent.keys;
    this.lent = { owner, ...(await borrow(this.client, 'getFederationToken')) };
    return this.lent.keys;
  };
}
