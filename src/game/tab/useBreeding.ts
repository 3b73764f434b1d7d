import { useEffect, useState } from 'react';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';
import { breedCards } from '../cardChanges';
import { ownCards } from '../cards';
import { bredLevel } from '../odds';
import type { PetCard, PetKind } from '../records';

/** The three cards, their way together, the egg, and the new pet. */
export type BreedingStep = 'init' | 'merge' | 'loading' | 'over';

/** What follows by itself, after so many ms. */
const NEXT: Partial<Record<BreedingStep, { step: BreedingStep; after: number }>> = {
  merge: { step: 'loading', after: 500 },
  loading: { step: 'over', after: 1200 },
};

/** One breeding. The back end holds the new list before anything moves. */
export function useBreeding(kind: PetKind, ratio: string | undefined, onBred: (cards: PetCard[]) => void) {
  const [step, setStep] = useState<BreedingStep>('init');
  const [bred, setBred] = useState<2 | 3>();
  const { run } = useBusy();

  useEffect(() => {
    const next = NEXT[step];
    if (!next) return;
    const timer = setTimeout(() => setStep(next.step), next.after);
    return () => clearTimeout(timer);
  }, [step]);

  const onMerge = () =>
    run(async () => {
      const lv = bredLevel(kind.lv, ratio);
      if (step !== 'init' || !lv) return;
      const { outcome, cards } = await ownCards.change(breedCards(kind, lv));
      if (outcome !== 'written' || !cards) return toast.sayFailed();
      // At once, as the pupil may close the dialog before it has ended.
      onBred(cards);
      setBred(lv);
      setStep('merge');
    });

  return { step, bred, onMerge };
}
