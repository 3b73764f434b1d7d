import { useState } from 'react';
import type { ActivityVisit, ShownElement } from '@/practice/activity/ActivityVisit';
import { tellUnsaved } from '@/practice/activity/saving';
import type { WordDefinition } from '../definitions';

type Word = ShownElement<WordDefinition>;

/** Which words the pupil wants to study; the others are skipped in every action over them. */
export function useKnownWords(visit: ActivityVisit<WordDefinition>, words: Word[], onChosen: () => void) {
  const [known, setKnown] = useState<ReadonlySet<Word>>(new Set());
  const [isSaving, setSaving] = useState(false);
  const { practice } = visit;
  const wanted = words.filter((word) => !known.has(word));

  function toggle(word: Word) {
    const next = new Set(known);
    if (!next.delete(word)) next.add(word);
    setKnown(next);
  }

  /** Resolves whether the back end has answered. */
  async function skip() {
    setSaving(true);
    const isStillHere = visit.mark();
    const reply = await practice.skipElements([...known].map(({ elementIdx }) => elementIdx));
    if (!isStillHere()) return false;
    setSaving(false);
    if (reply?.code !== 200) tellUnsaved(practice.services, { outcome: 'not saved' });
    return reply !== null;
  }

  async function start() {
    if (known.size > 0 && !(await skip())) return;
    onChosen();
    visit.keep(wanted);
  }

  async function skipAll() {
    if (await skip()) practice.services.router.back();
  }

  return { wanted, isSaving, toggle, start, skipAll };
}
