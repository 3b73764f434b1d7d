import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { ScriptedFiles } from './scripted/files';

const names = async (files: ScriptedFiles, folder: string) =>
  (await files.list(folder)).map(({ name, isFile, size }) => `${name} ${isFile ? size : 'folder'}`).sort();

it('lists a folder without what lies deeper, and deletes it with all that it holds', async () => {
  const files = new ScriptedFiles();
  const { documents } = files;
  await files.writeText(`${documents}/audio.wav`, 'abc');
  await files.writeText(`${documents}/offline/1/a.mp3`, 'a');
  await files.writeText(`${documents}/offline-list.json`, '单词');
  await files.makeFolder(`${documents}/empty/`);
  await files.makeFolder(`${documents}/offline`);
  expect(await names(files, documents)).toEqual([
    'audio.wav 3',
    'empty folder',
    'offline folder',
    'offline-list.json 6',
  ]);

  await files.remove(`file://${documents}/offline`);
  expect(await files.exists(`${documents}/offline/1/a.mp3`)).toBe(false);
  expect(await names(files, documents)).toEqual(['audio.wav 3', 'empty folder', 'offline-list.json 6']);
  await expect(files.readText(`${documents}/missing`)).rejects.toThrow('No such file');
});

describe('a download', () => {
  const server = createServer((request, response) => {
    if (request.url === '/missing') response.writeHead(404);
    response.write('half');
    // "/silent" never sends the rest.
    if (request.url !== '/silent') setTimeout(() => response.end('half'), 20);
  });
  let address = '';
  beforeAll(async () => {
    await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
    address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  });
  afterAll(() => {
    server.closeAllConnections();
    server.close();
  });

  const files = new ScriptedFiles();
  const target = `${files.caches}/sound.mp3`;

  it('arrives whole and tells how far it is', async () => {
    const received: number[] = [];
    await files.download(`${address}/sound`, target, {
      timeout: 500,
      onProgress: (bytes) => received.push(bytes),
    });
    expect(await files.readText(target)).toBe('halfhalf');
    expect(received.at(-1)).toBe(8);
    await files.remove(target);
  });

  it.each([
    {
      name: 'that falls silent fails',
      path: '/silent',
      options: { timeout: 60 },
      reason: 'No answer within 60 ms',
    },
    { name: 'that is refused fails', path: '/missing', options: {}, reason: 'HTTP 404' },
    {
      name: 'ends when it is called off',
      path: '/silent',
      options: { signal: AbortSignal.timeout(60) },
      reason: 'timeout',
    },
  ])('$name and leaves no file', async ({ path, options, reason }) => {
    await expect(files.download(address + path, target, options)).rejects.toThrow(reason);
    expect(await files.exists(target)).toBe(false);
  });
});
