import { Store } from '@/base/Store';
import type { CupCounter } from '../CupCounter';
import type { OwnCards } from '../OwnCards';
import { drawPrice, pickByWeight } from '../odds';
import type { PetCardDefinition, PetGameConfig } from '../records';

export interface Drawn {
  pet: PetCardDefinition;
  /** Its film loads while it is "paid"; then it flies. */
  phase: 'paid' | 'flying' | 'shown';
}

interface PullState {
  /** The slot that the pupil has tapped. */
  slot?: number;
  /** Absent until it is paid. */
  drawn?: Drawn;
}

export interface PullParts {
  own: Pick<OwnCards, 'read' | 'draw'>;
  counter: Pick<CupCounter, 'show'>;
  /** The pets that can be drawn. */
  getDrawable(): Promise<PetCardDefinition[]>;
  getGameConfig(): Promise<PetGameConfig | null>;
}

/** One draw after another. */
export class CardPull extends Store<PullState> {
  private price?: number;

  constructor(private parts: PullParts) {
    super({});
  }

  /** What a draw costs, until the next visit. Null when it can't be read: then a tap draws nothing. */
  getPrice = async (): Promise<number | null> => {
    const [cards, config] = await Promise.all([this.parts.own.read(), this.parts.getGameConfig()]);
    if (!cards || !config?.pull_cup) return null;
    this.price = drawPrice(cards.length, config.pull_cup, this.price);
    return this.price;
  };

  pullCard = async (slot: number): Promise<void> => {
    const { own, counter, getDrawable } = this.parts;
    if (this.current().slot !== undefined || this.price === undefined) return;
    this.set({ slot });
    const pet = pickByWeight(await getDrawable(), ({ card_play }) => card_play);
    if (!pet || !(await own.draw(pet.card_id, this.price))) return this.set({});
    this.set({ slot, drawn: { pet, phase: 'paid' } });
    await counter.show();
    this.set({ slot, drawn: { pet, phase: 'flying' } });
  };

  /** The card has landed. */
  onLanded = (): void => {
    const { slot, drawn } = this.current();
    if (drawn) this.set({ slot, drawn: { ...drawn, phase: 'shown' } });
  };

  onPullNext = (): void => this.set({});
}
