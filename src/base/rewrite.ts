/**
 * Changes something that is only written as a whole. It is read anew right before, as another device may have changed it
 * since the page was loaded. What can't be read isn't written: that gives null.
 */
export async function rewrite<Whole, Written>(
  read: () => Promise<Whole | null | undefined>,
  write: (whole: Whole) => Promise<Written>,
): Promise<Written | null> {
  const whole = await read().catch(() => null);
  return whole == null ? null : write(whole);
}

/** What was changed between two states of a record, laid over a third: how the record stands now. */
export const carryOver = <Fields extends object>(before: Fields, after: Fields, now: Fields): Fields => ({
  ...now,
  ...Object.fromEntries(
    Object.entries(after).filter(([name, value]) => value !== before[name as keyof Fields]),
  ),
});
