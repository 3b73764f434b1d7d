import { type Received, type Reply, text } from '../http/message.ts';
import type { World } from '../world.ts';
import type { Credentials } from './credentials.ts';
import { matches, storageSignature } from './signatures.ts';

const refused = (message: string): Reply => ({ ...text(message, 403), note: message });

/** The object storage: takes what is signed and lies in the folder of one of the account's own students. */
export class ObjectStorage {
  private world: World;
  private credentials: Credentials;
  constructor(world: World, credentials: Credentials) {
    this.world = world;
    this.credentials = credentials;
  }

  put(request: Received): Reply {
    const { path, headers, body } = request;
    const { store, now } = this.world;
    const sign = Object.fromEntries(new URLSearchParams(headers.authorization ?? ''));
    const token = String(headers['x-cos-security-token'] ?? '');
    const keys = this.credentials.find('storage', sign['q-ak'], token, now());
    const keyTime = sign['q-key-time'] ?? '';
    const signedHeaders = (sign['q-header-list'] ?? '').split(';').filter(Boolean);
    const right =
      keys &&
      storageSignature({
        method: request.method,
        path,
        headers: Object.fromEntries(signedHeaders.map((name) => [name, String(headers[name] ?? '')])),
        keyTime,
        secretKey: keys.secretKey,
      });
    if (!right || !matches(sign['q-signature'] ?? '', right)) return refused('SignatureDoesNotMatch');
    if (!(Number(keyTime.split(';')[1]) * 1000 > now())) return refused('RequestTimeTooSkewed');

    const [, usId] = /^\/(?:stu|photobook)\/(\d+)\/./.exec(path) ?? [];
    if (!store.sql.get`select 1 from student where accId = ${keys.accId} and usId = ${Number(usId)}`) {
      return refused(`AccessDenied: ${path} is no place of this account`);
    }
    store.sql.run`
      insert or replace into object (key, bytes, at) values (${path.slice(1)}, ${body}, ${now()})`;
    return { status: 200 };
  }
}
