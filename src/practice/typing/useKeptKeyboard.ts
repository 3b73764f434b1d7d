import { useLayoutEffect, useState } from 'react';
import { systemKeyboard } from '@/platform/systemKeyboard';
import { type KeepingDelays, type KeptPage, KeyboardKeeper } from './KeyboardKeeper';
import { useMayFocus } from './useMayFocus';

const delays = {
  /** Text fields inside a question. */
  blanks: { start: 250, lost: 30, hidden: 80, relay: 50 },
  spelling: { start: 60, lost: 60, hidden: 120, relay: 50 },
  dictation: { start: 16, lost: 60, hidden: 120, relay: 50 },
} satisfies Record<string, KeepingDelays>;

interface KeptKeyboard extends Omit<KeptPage, 'mayFocus'> {
  /** Off where the answer needs no keyboard, and while something on the page, such as a chat, wants it for itself. */
  isWanted: boolean;
  /** Whatever tells one answer from the next: at each change the target takes the focus. */
  turn: unknown;
  /** Milliseconds before it does, in place of the page's own. */
  delay?: number;
}

/**
 * Keeps the phone's keyboard up while the pupil goes from answer to answer. `holder` is a `KeyboardHolder`; to hold the
 * keyboard while a field goes away, focus it first. `lost` is for the `onBlur` of all these fields.
 */
export function useKeptKeyboard(
  page: keyof typeof delays,
  { isWanted, turn, delay, ...fields }: KeptKeyboard,
) {
  const [keeper] = useState(() => new KeyboardKeeper(systemKeyboard, delays[page]));
  const { isUncovered, mayFocus } = useMayFocus();
  useLayoutEffect(() => keeper.draw({ ...fields, mayFocus }));
  const isKept = isWanted && isUncovered;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each turn begins anew, with the delay of its moment
  useLayoutEffect(() => (isKept ? keeper.keep(delay) : undefined), [keeper, isKept, turn]);
  return { lost: keeper.lost };
}
