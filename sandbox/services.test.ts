import { readdirSync, readFileSync } from 'node:fs';
import { TestClient } from './testing/client.ts';

it('serves every request of the app', async () => {
  const code = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .map((file) => readFileSync(`src/${file}`, 'utf8'));
  const asked = /(?:[cC]lient\.\w+(?:<[^(]*>)?\(\s*'|['`](?=\/api\/))(\/\w+\/[\w/]*\w)/g;
  const paths = new Set([...code.join('\n').matchAll(asked)].map(([, path]) => path));
  const client = await TestClient.start();
  const missing = [];
  for (const path of paths) {
    // Without a token nothing is done, but a request that there isn't is told.
    const replies = ['GET', 'POST', 'PUT'].flatMap((method) =>
      ['', '/ai'].map((service) => fetch(client.url + service + path, { method })),
    );
    if ((await Promise.all(replies)).every(({ status }) => status === 404)) missing.push(path);
  }
  client.stop();
  expect(paths).toContain('/game/relation/list');
  expect(missing).toEqual([]);
});
