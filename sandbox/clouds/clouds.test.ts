import { readFileSync } from 'node:fs';
import { WebSocket } from 'ws';
import { TestClient } from '../testing/client.ts';
import { encodeStrictly, socketSignature, storageSignature } from './signatures.ts';

let client: TestClient;
beforeAll(async () => {
  client = await TestClient.start();
  await client.signIn();
});
afterAll(() => client.stop());

async function keysFor(kind: 'Federation' | 'COS') {
  const { credentials } = (await client.get(`/api/pronunciation/get${kind}Token`)).data;
  return credentials as { tmpSecretId: string; tmpSecretKey: string; token: string };
}

/** Streams a recording to the scoring service and gives all that it says. */
async function score(file: string, refText: string, change = (signature: string) => signature) {
  const { tmpSecretId, tmpSecretKey, token } = await keysFor('Federation');
  const now = Math.floor(Date.now() / 1000);
  const query: Record<string, string> = {
    secretid: tmpSecretId,
    token,
    timestamp: `${now}`,
    expired: `${now + 3600}`,
    nonce: '7',
    voice_id: 'v',
    ref_text: refText,
    eval_mode: '1',
    score_coeff: '1.5',
    server_engine_type: '16k_en',
    text_mode: '0',
    voice_format: '0',
    sentence_info_enabled: '1',
  };
  const { host } = new URL(client.url);
  const path = '/soe/api/1300000001';
  const signature = change(socketSignature(host, path, query, tmpSecretKey));
  const pairs = Object.entries({ ...query, signature }).map(
    ([key, value]) => `${key}=${encodeStrictly(value)}`,
  );
  const socket = new WebSocket(`ws://${host}${path}?${pairs.join('&')}`);
  const messages: { code: number; final?: number; result?: { Words: unknown[] } }[] = [];
  return new Promise<typeof messages>((resolve, reject) => {
    socket.on('error', reject);
    socket.on('close', () => resolve(messages));
    socket.on('message', (data) => {
      messages.push(JSON.parse(String(data)));
      if (messages.at(-1)?.final) socket.close();
    });
    socket.on('open', () => {
      const sound = readFileSync(`e2e/fixtures/${file}.wav`).subarray(44);
      for (let at = 0; at + 1280 <= sound.length; at += 1280) socket.send(sound.subarray(at, at + 1280));
      socket.send('{"type":"end"}');
    });
  });
}

it('scores what it hears, and says so when that is nothing', async () => {
  const [greeting, scored] = await score('apple', 'an apple (red)');
  expect(greeting).toEqual({ code: 0, message: 'success' });
  expect(scored?.result?.Words).toHaveLength(3);
  expect((await score('silence', 'apple')).at(-1)?.result?.Words).toEqual([]);
});

it('refuses a wrong signature', async () => {
  const messages = await score('apple', 'apple', (signature) => signature.replace(/^./, '-'));
  expect(messages).toEqual([{ code: 4002, message: expect.any(String) }]);
});

it("takes a recording into the pupil's own folder and plays it back piece by piece", async () => {
  const { tmpSecretId, tmpSecretKey: secretKey, token } = await keysFor('COS');
  const put = (path: string) => {
    const now = Math.floor(Date.now() / 1000);
    const keyTime = `${now};${now + 3600}`;
    const headers = { 'content-type': 'application/octet-stream', 'x-cos-security-token': token };
    const signed = { ...headers, host: new URL(client.url).host };
    const signature = storageSignature({ method: 'PUT', path, headers: signed, keyTime, secretKey });
    const Authorization = [
      `q-sign-algorithm=sha1&q-ak=${tmpSecretId}&q-sign-time=${keyTime}&q-key-time=${keyTime}`,
      `q-header-list=content-type;host;x-cos-security-token&q-url-param-list=&q-signature=${signature}`,
    ].join('&');
    return fetch(client.url + path, {
      method: 'PUT',
      body: 'recorded',
      headers: { ...headers, Authorization },
    });
  };
  expect((await put('/stu/2001/r/a.wav')).status).toBe(200);
  expect((await put('/stu/2002/r/a.wav')).status).toBe(403);

  const part = await fetch(`${client.url}/files//stu/2001/r/a.wav`, { headers: { Range: 'bytes=2-4' } });
  expect([part.status, part.headers.get('content-range'), await part.text()]).toEqual([
    206,
    'bytes 2-4/8',
    'cor',
  ]);
});
