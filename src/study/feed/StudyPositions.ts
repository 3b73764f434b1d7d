import type { KeyValueStore } from '@/platform/keyValueStore.types';

/** A lesson by its unit's place in the book and its own place in the unit; both count from 0. */
export interface LessonPlace {
  unit: number;
  lesson: number;
}

const keyOf = (tbId: number) => `study-pos-${tbId}`;

/** Where each book was left on this phone. The places of several pupils share it: only one's own counts. */
export class StudyPositions {
  constructor(
    private store: KeyValueStore,
    private studentId: () => number | null,
  ) {}

  read = async (tbId: number): Promise<LessonPlace | undefined> => {
    try {
      const { u, l = 0, usId } = JSON.parse((await this.store.get(keyOf(tbId))) ?? '{}');
      // Older versions kept no student.
      const own = usId === undefined || usId === this.studentId();
      return own && u >= 0 ? { unit: u, lesson: l } : undefined;
    } catch {
      return undefined;
    }
  };

  write = async (tbId: number, { unit, lesson }: LessonPlace): Promise<void> => {
    const place = { u: unit, l: lesson, usId: this.studentId() };
    // The back end knows the place too.
    await this.store.set(keyOf(tbId), JSON.stringify(place)).catch(() => {});
  };
}
