import { ScriptedFiles } from '@/platform/scripted/files';
import { ObjectStorage } from './ObjectStorage';

const credentials = { tmpSecretId: 'id', tmpSecretKey: 'key', token: 'token' };
const path = '/Documents/recording_1.wav';
const sound = Uint8Array.of(1, 2, 3);
const settled = () => new Promise(setImmediate);

type Answer = () => Promise<Response>;

async function scripted({
  lent = { credentials } as object | null,
  answer = (async () => new Response()) as Answer,
} = {}) {
  const files = new ScriptedFiles();
  await files.writeBytes(path, sound);
  const fetch = jest.fn((_address: string, { signal }: RequestInit) => {
    const given = new Promise<never>((_, reject) =>
      signal?.addEventListener('abort', () => reject(signal.reason)),
    );
    return Promise.race([answer(), given]);
  });
  const storage = new ObjectStorage({
    host: 'bucket.{region}.test',
    service: { region: 'sh', isHttps: true },
    client: { get: async () => lent } as never,
    files,
    fetch: fetch as never,
    studentId: () => 42,
  });
  const told: unknown[] = [];
  const callbacks = {
    onSuccess: (headers: object) => told.push(headers),
    onFail: (failure: object) => told.push(failure),
    onStateChange: (state: string) => told.push(state),
    onProgress: (done: number, total: number) => told.push(`${done}/${total}`),
  };
  return { storage, fetch, files, told, callbacks };
}

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

it("puts a recording into the student's folder", async () => {
  const { storage, fetch } = await scripted();
  await expect(storage.uploadForStudent({ name: 'r/x.wav', path })).resolves.toBe('stu/42/r/x.wav');
  const [address, { method, body, headers }] = fetch.mock.calls[0]!;
  expect([address, method, body]).toEqual(['https://bucket.sh.test/stu/42/r/x.wav', 'PUT', sound]);
  expect(headers).toMatchObject({ 'x-cos-security-token': 'token' });
});

it.each([
  { name: 'credentials', script: { lent: null }, message: '启动上传任务失败: 获取临时凭证失败' },
  { name: 'a file', file: '/Documents/gone.wav', message: '无法读取本地文件 (/Documents/gone.wav)' },
  {
    name: 'leave',
    script: { answer: async () => new Response('', { status: 403, statusText: 'Forbidden' }) },
    message: 'HTTP 403: Forbidden',
  },
  {
    name: 'a network',
    script: { answer: () => Promise.reject(new TypeError()) },
    message: '网络异常，请稍后重试',
  },
])('fails without $name', async ({ script, file = path, message }) => {
  const { storage } = await scripted(script);
  await expect(storage.uploadForStudent({ name: 'r/x.wav', path: file })).rejects.toThrow(message);
});

describe('an upload', () => {
  it('tells how it goes', async () => {
    const answer = async () => new Response('', { headers: { ETag: 'e' } });
    const { storage, told, callbacks } = await scripted({ answer });
    await storage.uploadFile('a.jpg', path, callbacks);
    await settled();
    expect(told).toEqual(['IN_PROGRESS', expect.objectContaining({ etag: 'e' }), 'COMPLETED']);
  });

  it('starts anew after a pause, and never after it was cancelled', async () => {
    const { storage, fetch, told, callbacks } = await scripted({ answer: () => new Promise(() => {}) });
    const task = await storage.uploadFile('a.jpg', path, callbacks);
    await settled();
    task.pause();
    await settled();
    expect(told).toEqual(['IN_PROGRESS', 'PAUSED']);
    task.resume();
    await settled();
    task.cancel();
    task.resume();
    await task.start();
    expect(told.slice(2)).toEqual(['IN_PROGRESS', 'CANCELLED']);
    expect(fetch).toHaveBeenCalledTimes(2);
  });
});

it('brings a file back and tells how far it is', async () => {
  const { storage, files, told, callbacks } = await scripted();
  const answer = new Response(sound, { headers: { 'Content-Length': '3' } });
  const get = jest.spyOn(globalThis, 'fetch').mockResolvedValue(answer);
  await storage.downloadFile('stu/42/a.wav', '/Documents/a.wav', callbacks);
  await settled();
  expect(told).toEqual(['IN_PROGRESS', '3/3', {}, 'COMPLETED']);
  expect(get.mock.calls[0]![0]).toBe('https://bucket.sh.test/stu/42/a.wav');
  expect(await files.readBytes('/Documents/a.wav')).toEqual(sound);
});
