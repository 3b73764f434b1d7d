import { deferred } from '@/base/deferred';
import { WordAudioCache } from './WordAudioCache';

const host = 'https://files.test';
const settled = () => new Promise(setImmediate);

it('loads two sounds at a time, each once, and plays the rest from their address', async () => {
  const downloads: { path: string; resolve(): void; reject(error: Error): void }[] = [];
  const kept = new Set<string>();
  const cache = new WordAudioCache({
    caches: '/Caches',
    remove: async () => {},
    makeFolder: async () => {},
    exists: async (path) => kept.has(path),
    download: async (_, path) => {
      const { promise, resolve, reject } = deferred();
      downloads.push({ path, resolve: () => resolve(), reject });
      await promise;
      kept.add(path);
    },
  });
  const [a, b, c] = ['a.mp3?v=2', 'b.mp3', 'word/c.mp3'].map((name) => `${host}/${name}`) as [
    string,
    string,
    string,
  ];
  cache.prefetchAudio([a, b, undefined, `${host}/..`, c, a]);
  await settled();
  expect(downloads).toHaveLength(2);
  downloads[0]?.resolve();
  downloads[1]?.reject(new Error('404'));
  await settled();
  expect(downloads.map(({ path }) => path)).toEqual(
    ['a.mp3_v_2', 'b.mp3', 'word_c.mp3'].map((name) => `/Caches/photo-audio/${name}`),
  );
  expect(await Promise.all([a, b, c].map(cache.cachedAudio))).toEqual([
    '/Caches/photo-audio/a.mp3_v_2',
    b,
    c,
  ]);

  kept.clear();
  expect(await cache.cachedAudio(a)).toBe(a);
  cache.prefetchAudio([a, b, c]);
  await settled();
  expect(downloads).toHaveLength(4);
});
