import { useRef, useState } from 'react';
import { useLoaded } from '@/base/useLoaded';
import { getDrawable, getGameConfig, ownCards } from '../cards';
import { drawPrice, pickByWeight } from '../odds';
import type { PetCardDefinition } from '../records';
import { useCups } from '../useCups';

/** The drawn card: first it flies, then it can be seen. */
export interface Drawn {
  pet: PetCardDefinition;
  slot: number;
  isShown: boolean;
}

/** One draw after another. */
export function usePull() {
  const { counter, cups } = useCups('draw');
  const lastPrice = useRef(0);
  // A draw leaves the price as it is until the next visit. Nobody draws before it is known.
  const price = useLoaded(async () => {
    const [cards, config] = await Promise.all([ownCards.read(), getGameConfig()]);
    if (!cards || !config?.pull_cup) return null;
    lastPrice.current = drawPrice(cards.length, config.pull_cup, lastPrice.current);
    return lastPrice.current;
  });
  const [drawn, setDrawn] = useState<Drawn>();
  /** The slot that a draw was started from, until its card is there. */
  const [waiting, setWaiting] = useState<number>();
  const isDrawing = useRef(false);

  async function pullCard(slot: number) {
    const cost = price.answer;
    if (isDrawing.current || drawn || cost === undefined) return;
    isDrawing.current = true;
    setWaiting(slot);
    const pet = pickByWeight(await getDrawable(), ({ card_play }) => card_play);
    const isPaid = !!pet && (await ownCards.draw(pet.card_id, cost));
    if (isPaid) {
      await counter.show();
      setDrawn({ pet, slot, isShown: false });
    } else isDrawing.current = false;
    setWaiting(undefined);
  }

  return {
    cups,
    price,
    drawn,
    waiting,
    pullCard,
    /** The card has landed. */
    onLanded() {
      isDrawing.current = false;
      setDrawn((card) => card && { ...card, isShown: true });
    },
    onPullNext: () => setDrawn(undefined),
  };
}
