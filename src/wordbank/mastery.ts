import { formatTBId } from '@/base/textbookIds';

interface WordPlanFigures {
  progress?: number;
  /** Counts only what a spelling check has confirmed. */
  checkedProgress?: number;
  remainingDays?: number;
  checkedRemainingDays?: number;
}

export const masteryPercent = ({ checkedProgress, progress }: WordPlanFigures): number =>
  checkedProgress ?? progress ?? 0;

export const masteryRemainDays = ({
  checkedRemainingDays,
  remainingDays,
}: WordPlanFigures): number | undefined => checkedRemainingDays ?? remainingDays ?? undefined;

/** Word books that the pupil made live in an id range of their own. */
export function isCustomBook({ tbId }: { tbId?: number }): boolean {
  const plain = Number(formatTBId(tbId));
  return plain >= 950000 && plain <= 959999;
}
