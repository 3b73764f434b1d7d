import { buildPracticeListenTrackMeta } from './track';

jest.mock('@/base/files', () => ({ getFileUrl: (path: string) => path }));

it('fits on the lock screen', () => {
  const titles = ['x'.repeat(60), ' ', undefined].map(
    (title) => buildPracticeListenTrackMeta('u', title).title,
  );
  expect(titles).toEqual(['x'.repeat(48), '听力练习', '听力练习']);
});
