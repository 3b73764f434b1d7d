import { get, type IncomingMessage } from 'node:http';
import { WebSocket } from 'ws';
import { TestClient } from './testing/client.ts';

let client: TestClient;
beforeAll(async () => {
  client = await TestClient.start();
});
afterAll(() => client.stop());

const throwSwitch = (name: string, body: object) =>
  fetch(`${client.url}/_sandbox/${name}`, { method: 'POST', body: JSON.stringify(body) });
const materials = () => client.get('/api/book/getTeachingMaterials');

it('answers as scripted, as often as asked, and lists what came', async () => {
  await client.signIn();
  await throwSwitch('next', {
    path: '/api/book/getTeachingMaterials',
    status: 500,
    body: { code: 7 },
    times: 2,
  });
  const codes = [await materials(), await materials(), await materials()].map(({ code }) => code);
  expect(codes).toEqual([7, 7, 200]);

  await throwSwitch('next', { path: '/api/book/getTeachingMaterials', drop: true });
  await expect(materials()).rejects.toThrow('fetch failed');

  const listed = await (await fetch(`${client.url}/_sandbox/requests`)).json();
  expect(listed.at(-1)).toMatchObject({
    service: 'backend',
    method: 'GET',
    path: '/api/book/getTeachingMaterials',
    headers: { authorization: `Bearer ${client.token}` },
  });
});

it('brings the sample data back without signing the sample pupil out, and lets in another on request', async () => {
  const { data } = await client.signIn();
  await throwSwitch('reset', {});
  expect((await materials()).code).toBe(200);

  await throwSwitch('reset', { student: 'new' });
  expect((await materials()).code).toBe(401);
  const [student] = (await client.signIn()).data.account.students;
  expect(student.usId).not.toBe(data.account.defaultStudentID);
  expect(student).not.toHaveProperty('grade');
  expect((await client.get('/api/record/getUserStudyStructure', { usId: student.usId })).data).toEqual([]);
});

it.each([
  { name: 'the app', headers: { origin: 'http://localhost:8081' }, status: 200 },
  { name: 'a phone in the same network', headers: { host: '192.168.1.5:8787' }, status: 200 },
  { name: 'a web site in another tab', headers: { origin: 'https://127.0.0.1.site.test' }, status: 403 },
  { name: 'a page without an address', headers: { origin: 'null' }, status: 403 },
  { name: 'a web site whose name leads here', headers: { host: 'site.test:8787' }, status: 403 },
])('answers $name with $status', async ({ headers, status }) => {
  const reply = await new Promise<IncomingMessage>((resolve) => {
    get(`${client.url}/_sandbox/requests`, { headers }, resolve);
  });
  reply.resume();
  expect(reply.statusCode).toBe(status);

  const socket = new WebSocket(`${client.url.replace('http', 'ws')}/nowhere`, { headers });
  const refusal = await new Promise((resolve) => socket.on('error', resolve));
  expect(String(refusal)).toContain(status === 200 ? '404' : '403');
});
