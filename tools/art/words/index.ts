import type { Picture } from '../kit.ts';
import { pictures as animals } from './animals.ts';
import { pictures as clothes } from './clothes.ts';
import { pictures as food } from './food.ts';
import { pictures as fruit } from './fruit.ts';
import { pictures as home } from './home.ts';
import { pictures as nature } from './nature.ts';
import { pictures as school } from './school.ts';
import { pictures as traffic } from './traffic.ts';
import { pictures as week } from './week.ts';

export const pictures: Picture[] = [
  ...fruit,
  ...animals,
  ...school,
  ...food,
  ...nature,
  ...traffic,
  ...clothes,
  ...home,
  ...week,
];
