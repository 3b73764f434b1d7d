import { studentId } from '@/net/models';
import { keyValueStore } from '@/platform/keyValueStore';
import { drawKey } from './records';

/**
 * Finishes a draw that was cut off, as soon as the app is back at its tabs: once the pupil has earned more cups, the
 * balance no longer shows whether it was paid.
 */
export const unfinishedDraw = {
  async show() {
    if (!(await keyValueStore.get(drawKey(studentId())).catch(() => null))) return;
    const { ownCards } = await import('./cards');
    await ownCards.read();
  },
  hide() {},
};
