import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import type { Orientation } from './orientation.types';
import { orientationStack } from './orientationStack';

const LOCKS = {
  portrait: OrientationLock.PORTRAIT_UP,
  landscape: OrientationLock.LANDSCAPE,
  // Not ALL: an iPhone with a notch refuses to stand on its head.
  any: OrientationLock.DEFAULT,
};

export const orientation: Orientation = orientationStack((wanted) => {
  lockAsync(LOCKS[wanted]).catch((error) => console.warn('The screen could not be turned', error));
});
