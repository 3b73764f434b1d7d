import { useEffect, useState } from 'react';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';
import { breedCards } from '../cardChanges';
import { ownCards } from '../cards';
import { bredLevel } from '../odds';
import type { PetCard } from '../records';
import type { PetCardGroup } from './groups';

/** The three cards, their way together, the egg, and the new pet. */
export type BreedingStep = 'init' | 'merge' | 'loading' | 'over';

/** What follows by itself, after so many ms. */
const NEXT: Partial<Record<BreedingStep, { step: BreedingStep; after: number }>> = {
  merge: { step: 'loading', after: 500 },
  loading: { step: 'over', after: 1200 },
};

export interface BreedingOptions {
  /** The odds. */
  ratio?: string;
  /** Runs with the new list as soon as it is written. */
  onBred(cards: PetCard[]): void;
  onClose(): void;
}

/** One breeding. The back end holds the new list before anything moves. */
export function useBreeding(group: PetCardGroup, { ratio, onBred, onClose }: BreedingOptions) {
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
      const lv = bredLevel(group.lv, ratio);
      if (step !== 'init' || !lv) return;
      const { outcome, cards } = await ownCards.change(breedCards(group, lv, group.count - group.give));
      if (outcome === 'no such card' && cards) {
        // Another device was faster, or an earlier try of which no answer came.
        onBred(cards);
        onClose();
        return toast.say('你的卡片有变化，已经更新');
      }
      if (outcome !== 'written' || !cards) return toast.sayFailed();
      // At once, as the pupil may close the dialog before it has ended.
      onBred(cards);
      setBred(lv);
      setStep('merge');
    });

  return { step, bred, onMerge };
}
