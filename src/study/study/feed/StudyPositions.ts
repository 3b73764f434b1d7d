import type { KeyValueStore } from '@/platform/keyValueStore.types';

/** A lesson: its unit's place in the book, and its own place in the unit. Both count from 0. */
export interface StudyPosition {
  u: number;
  l: number;
}

const keyOf = (tbId: number) => `study-pos-${tbId}`;

/** Where each book was left on this phone. The positions of several pupils share it: only one's own counts. */
export class StudyPositions {
  constructor(
    private store: KeyValueStore,
    private studentId: () => number | null,
  ) {}

  read = async (tbId: number): Promise<StudyPosition | undefined> => {
    try {
      const { u, l = 0, usId } = JSON.parse((await this.store.get(keyOf(tbId))) ?? '{}');
      // Older versions kept no student.
      const own = usId === undefined || usId === this.studentId();
      return own && u >= 0 ? { u, l } : undefined;
    } catch {
      return undefined;
    }
  };

  write = async (tbId: number, { u, l }: StudyPosition): Promise<void> => {
    const record = JSON.stringify({ u, l, usId: this.studentId() });
    // The back end knows the position too.
    await this.store.set(keyOf(tbId), record).catch(() => {});
  };
}
