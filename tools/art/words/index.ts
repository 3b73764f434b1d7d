import type { Picture } from '../kit.ts';
import { pictures as animals } from './animals.ts';
import { pictures as food } from './food.ts';
import { pictures as fruit } from './fruit.ts';
import { pictures as school } from './school.ts';

export const pictures: Picture[] = [...fruit, ...animals, ...school, ...food];
