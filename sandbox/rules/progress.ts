/** What progress needs of a practice record. A score below 0 marks a word that the pupil already knew. */
interface Mark {
  elementIdx: number;
  score: number;
}

interface ActionState {
  contentSize: number;
  /** The last finished element, or -1. */
  elementIdx: number;
}

/**
 * The last finished element of an action: the furthest that the pupil answered, and the known words right after it.
 * Known words further on don't count, or a pupil who marks the last word as known would be past all the others.
 */
export function lastFinished(marks: Mark[]): number {
  const known = new Set(marks.filter(({ score }) => score < 0).map(({ elementIdx }) => elementIdx));
  let last = Math.max(-1, ...marks.filter(({ score }) => score >= 0).map(({ elementIdx }) => elementIdx));
  while (known.has(last + 1)) last++;
  return last;
}

/** 0 to 100; 100 only when every action is finished, or when there is nothing to do. */
export function taskProgress(actions: ActionState[]): number {
  const size = actions.reduce((sum, { contentSize }) => sum + contentSize, 0);
  const finished = actions.reduce(
    (sum, { contentSize, elementIdx }) => sum + Math.min(elementIdx + 1, contentSize),
    0,
  );
  return size ? Math.floor((100 * finished) / size) : 100;
}

/** The mean of the scores that were given, rounded; 0 without any. */
export function averageScore(marks: { score: number }[]): number {
  const given = marks.filter(({ score }) => score >= 0);
  return given.length ? Math.round(given.reduce((sum, { score }) => sum + score, 0) / given.length) : 0;
}

export function isAllKnown(marks: Mark[], contentSize: number): boolean {
  return contentSize > 0 && marks.filter(({ score }) => score < 0).length >= contentSize;
}

/** The share of a whole, in whole per cent, rounded down so that 100 means all. */
export function percent(part: number, whole: number): number {
  return whole ? Math.floor((100 * part) / whole) : 0;
}
