import type { Orientation, ScreenOrientation } from './orientation.types';

/** The latest lock decides; `apply` hears each change of what is in force. */
export function orientationStack(apply: (orientation: ScreenOrientation) => void): Orientation {
  const locks: { orientation: ScreenOrientation }[] = [];
  return {
    lock(orientation) {
      const own = { orientation };
      locks.push(own);
      apply(orientation);
      return () => {
        const at = locks.indexOf(own);
        if (at < 0) return;
        locks.splice(at, 1);
        if (at === locks.length) apply(locks.at(-1)?.orientation ?? 'any');
      };
    },
  };
}
