// Every picture that the app carries.
import type { Picture } from '../kit.ts';
import { brand } from './brand.ts';
import { empty } from './empty.ts';
import { game } from './game.ts';
import { guide } from './guide.ts';
import { icons } from './icons.ts';
import { faces } from './rilo.ts';
import { tabs } from './tabs.ts';
import { tiles } from './tiles.ts';

export const pictures: Picture[] = [
  ...brand,
  ...tabs,
  ...tiles,
  ...guide,
  ...empty,
  ...icons,
  ...game,
  ...faces,
];
