import { ScriptedFiles } from '@/platform/scripted/files';
import { ObjectStorage } from './ObjectStorage';

const credentials = { tmpSecretId: 'id', tmpSecretKey: 'key', token: 'token' };
const path = '/Documents/recording_1.wav';
const sound = Uint8Array.of(1, 2, 3);

async function scripted({ lent = { credentials } as object | null, answer = new Response() } = {}) {
  const files = new ScriptedFiles();
  await files.writeBytes(path, sound);
  const fetch = jest.fn(async (_address: string, _request: RequestInit) => answer);
  const storage = new ObjectStorage({
    cloud: { secure: true, host: 'bucket.test' },
    client: { get: async () => lent } as never,
    files,
    fetch: fetch as never,
    studentId: () => 42,
  });
  return { storage, fetch };
}

it("puts a recording into the student's folder", async () => {
  const { storage, fetch } = await scripted();
  await expect(storage.uploadForStudent({ name: 'r/x.wav', path })).resolves.toBe('stu/42/r/x.wav');
  const [address, { method, body, headers }] = fetch.mock.calls[0]!;
  expect([address, method, body]).toEqual(['https://bucket.test/stu/42/r/x.wav', 'PUT', sound]);
  expect(headers).toMatchObject({ 'x-cos-security-token': 'token' });
});

it.each([
  { name: 'credentials', script: { lent: null }, message: '获取临时凭证失败' },
  { name: 'a file', file: '/Documents/gone.wav', message: '无法读取本地文件 (/Documents/gone.wav)' },
  {
    name: 'leave',
    script: { answer: new Response('', { status: 403, statusText: 'Forbidden' }) },
    message: 'HTTP 403: Forbidden',
  },
])('fails without $name', async ({ script, file = path, message }) => {
  const { storage } = await scripted(script);
  await expect(storage.uploadForStudent({ name: 'r/x.wav', path: file })).rejects.toThrow(message);
});
