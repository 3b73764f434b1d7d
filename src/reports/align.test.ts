import type { PracticeRecord } from '@/base/records';
import { alignReport } from './align';

type Told = Partial<Omit<PracticeRecord, 'elementIdx'>> & { elementIdx?: unknown; of: string };
const told = (of: string, elementIdx?: unknown, gmtCreated?: number | string, score = 80): Told => ({
  of,
  elementIdx,
  gmtCreated,
  score,
});

it.each<{ name: string; records: Told[]; pairs: string[] }>([
  {
    name: 'the latest answer to each element, in the order of the content',
    records: [told('late', 2, 20), told('early', 2, 10), told('first', 0, '2027-01-01T08:00:00Z')],
    pairs: ['a:first', 'c:late'],
  },
  {
    name: 'of two that came at once the later in the list',
    records: [told('one', 1, 10), told('two', 1, 10)],
    pairs: ['b:two'],
  },
  {
    name: 'no skipped elements, but wrong ones',
    records: [told('skipped', 0, 30, -1), told('wrong', 0, 10, 0), told('known', 1, 10, -1)],
    pairs: ['a:wrong'],
  },
  { name: 'nothing of elements that are gone', records: [told('gone', 7, 1)], pairs: [] },
  {
    name: 'all by their order where one does not name its element',
    records: [told('one', 2, 1), told('skipped', undefined, 1, -1), told('three', '3', 1)],
    pairs: ['a:one', 'c:three'],
  },
])('pairs $name', ({ records, pairs }) => {
  const aligned = alignReport(['a', 'b', 'c'], records as unknown as PracticeRecord[]);
  expect(aligned.map(({ element, record }) => `${element}:${(record as unknown as Told).of}`)).toEqual(pairs);
});
