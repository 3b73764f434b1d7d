import { orientationStack } from './orientationStack';

it('obeys the latest lock and falls back to the one beneath', () => {
  const turns: string[] = [];
  const { lock } = orientationStack((orientation) => turns.push(orientation));
  lock('portrait');
  const video = lock('landscape');
  const page = lock('any');
  video();
  expect(turns).toEqual(['portrait', 'landscape', 'any']);
  page();
  page();
  expect(turns).toEqual(['portrait', 'landscape', 'any', 'portrait']);
});
