import type { ScreenOrientation } from '../orientation.types';
import { orientationStack } from '../orientationStack';

/** What the locks have settled on, one entry for each turn. */
export const turns: ScreenOrientation[] = [];

export const orientation = orientationStack((wanted) => {
  turns.push(wanted);
});
