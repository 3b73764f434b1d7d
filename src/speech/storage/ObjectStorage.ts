import type { ApiClient } from '@/net/http/ApiClient';
import type { Files } from '@/platform/files.types';
import { borrowStorageKeys } from '../credentials';
import { authorizeTransfer } from '../signing/transfer';

interface StorageParts {
  /** The bucket's own host. */
  cloud: { secure: boolean; host: string };
  client: Pick<ApiClient, 'get'>;
  files: Pick<Files, 'readBytes'>;
  fetch: typeof fetch;
  studentId(): number | null;
}

const TYPE = 'application/octet-stream';

/** Takes recordings and photos. Its failures are fit for the pupil to read. */
export class ObjectStorage {
  constructor(private parts: StorageParts) {}

  /** Stores a file whole under its key: made for seconds of speech and for photos. */
  uploadFile = async (
    key: string,
    path: string,
    { signal }: { signal?: AbortSignal } = {},
  ): Promise<void> => {
    const { cloud, client, files, fetch } = this.parts;
    const [keys, body] = await Promise.all([
      borrowStorageKeys(client).catch(because('获取临时凭证失败')),
      files.readBytes(path).catch(because(`无法读取本地文件 (${path})`)),
    ]);
    signal?.throwIfAborted();

    const upload = { method: 'PUT', host: cloud.host, key, headers: { 'content-type': TYPE } } as const;
    const response = await fetch(`${cloud.secure ? 'https' : 'http'}://${cloud.host}/${key}`, {
      method: upload.method,
      headers: {
        Authorization: authorizeTransfer(upload, keys),
        'Content-Type': TYPE,
        'x-cos-security-token': keys.token,
      },
      body: body as Uint8Array<ArrayBuffer>,
      signal,
    }).catch(because('网络异常，请稍后重试'));
    if (!response.ok) throw new Error(`HTTP ${response.status}: ${response.statusText}`);
  };

  /** Stores a file in the folder of the student who is signed in, and gives its key. */
  uploadForStudent = async ({ name, path }: { name: string; path: string }): Promise<string> => {
    const student = this.parts.studentId();
    if (student === null) throw new Error('上传失败');
    const key = `stu/${student}/${name}`;
    await this.uploadFile(key, path);
    return key;
  };
}

const because = (message: string) => (cause: unknown) => {
  throw new Error(message, { cause });
};
