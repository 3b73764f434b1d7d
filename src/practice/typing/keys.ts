/** How typed characters reach an answer, from whatever keyboard. */
export interface TypedKey {
  /** One character, "delete" for the one before the caret, or "done" for the drawn keyboard's confirm key. */
  key: string;
}

/** The keys that turn one text into another: what differs at its end is deleted, then typed. */
export function keysBetween(before: string, after: string): string[] {
  let same = 0;
  while (same < before.length && before[same] === after[same]) same++;
  return [...Array<string>(before.length - same).fill('delete'), ...after.slice(same).split('')];
}
