import type { Picture } from '../kit.ts';
import { pictures as fruit } from './fruit.ts';

export const pictures: Picture[] = [...fruit];
