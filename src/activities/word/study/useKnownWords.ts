import { useState } from 'react';
import type { ActivityVisit, ShownElement } from '@/practice/activity/ActivityVisit';
import type { WordDefinition } from '@/practice/word/definitions';

type Word = ShownElement<WordDefinition>;

/** Which words the pupil wants to study; the others are skipped in every action over them. */
export function useKnownWords(visit: ActivityVisit<WordDefinition>, words: Word[], onChosen: () => void) {
  const [known, setKnown] = useState<ReadonlySet<Word>>(new Set());
  const [isSaving, setSaving] = useState(false);
  const wanted = words.filter((word) => !known.has(word));

  function toggle(word: Word) {
    const next = new Set(known);
    if (!next.delete(word)) next.add(word);
    setKnown(next);
  }

  /** Resolves whether the pupil is still here. */
  async function skip() {
    setSaving(true);
    const isStillHere = visit.mark();
    await visit.skipAll([...known]);
    if (!isStillHere()) return false;
    setSaving(false);
    return true;
  }

  async function start() {
    if (known.size > 0 && !(await skip())) return;
    onChosen();
    visit.keep(wanted);
  }

  async function skipAll() {
    if (await skip()) visit.services.router.back();
  }

  return { wanted, isSaving, toggle, start, skipAll };
}
