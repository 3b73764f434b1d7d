import { buildPracticeListenTrackMeta } from './track';

jest.mock('@/base/files', () => ({
  getFileUrl: (path: string) => path,
  getFileCdnUrl: (path: string) => `https://files.test/${path}`,
}));

it('fits on the lock screen, whose picture the system fetches itself', () => {
  const tracks = ['x'.repeat(60), ' ', undefined].map((title) => buildPracticeListenTrackMeta('u', title));
  expect(tracks.map(({ title }) => title)).toEqual(['x'.repeat(48), '听力练习', '听力练习']);
  expect(tracks[0]?.artwork).toMatch(/^https:/);
});
