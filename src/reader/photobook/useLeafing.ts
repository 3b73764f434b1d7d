import { useEffect, useEffectEvent, useState } from 'react';
import { SecondsCounter } from '@/practice/activity/SecondsCounter';
import { toast } from '@/ui/toast';
import { type Photobook, reportFlash } from './photobooks';
import type { WordSounds } from './useWordSounds';

/** Leads through the words of a book and says each. However that ends, the back end hears how far the pupil came. */
export function useLeafing({ id, words }: Photobook, sounds: WordSounds, onEnd: () => void) {
  const [at, setAt] = useState(0);
  const [isOpen, setOpen] = useState(false);
  const [visit] = useState(() => ({ time: new SecondsCounter(), seen: 1 }));

  const say = useEffectEvent((place: number) => sounds.hear(place));
  useEffect(() => say(at), [at]);

  const report = useEffectEvent(() => {
    const viewed = words.slice(0, visit.seen).map(({ uuid }) => uuid);
    void reportFlash(id, viewed, visit.time.seconds);
  });
  useEffect(() => {
    visit.time.start();
    return () => {
      visit.time.stop();
      report();
    };
  }, [visit]);

  function show(next: number) {
    if (next === words.length) {
      toast.say(`看完了 ${words.length} 个单词`);
      return onEnd();
    }
    visit.seen = Math.max(visit.seen, next + 1);
    setOpen(false);
    setAt(next);
  }

  return {
    at,
    word: words[at],
    isOpen,
    open: () => setOpen(true),
    again: () => say(at),
    next: () => show(at + 1),
    previous: () => show(at - 1),
  };
}
