// The pictures that the pages fetch from the file storage.
import type { Picture } from '../kit.ts';
import { tasks } from './tasks.ts';

export const pictures: Picture[] = [...tasks];
