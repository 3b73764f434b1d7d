// The pictures that the pages fetch from the file storage.
import type { Picture } from '../kit.ts';
import { adventures } from './adventures.ts';
import { calls } from './calls.ts';
import { grades } from './grades.ts';
import { help } from './help.ts';
import { mouths } from './mouths.ts';
import { pets } from './pets.ts';
import { reports } from './reports.ts';
import { stories } from './stories.ts';
import { tasks } from './tasks.ts';

export const pictures: Picture[] = [
  ...tasks,
  ...reports,
  ...mouths,
  ...calls,
  ...grades,
  ...stories,
  ...adventures,
  ...pets,
  ...help,
];
