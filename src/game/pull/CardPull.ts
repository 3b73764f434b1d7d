import { Store } from '@/base/Store';
import type { CupCounter } from '../CupCounter';
import type { OwnCards } from '../OwnCards';
import { drawPrice, pickByWeight } from '../odds';
import type { PetCardDefinition, PetGameConfig } from '../records';

/** The drawn card: first it flies from its slot, then it can be seen. */
export interface Drawn {
  pet: PetCardDefinition;
  slot: number;
  isShown: boolean;
}

interface PullState {
  drawn?: Drawn;
  /** The slot whose card is being paid for. */
  waiting?: number;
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

  /** Null while nobody knows it, and then nobody draws. A draw leaves it as it is until the next visit. */
  getPrice = async (): Promise<number | null> => {
    const [cards, config] = await Promise.all([this.parts.own.read(), this.parts.getGameConfig()]);
    if (!cards || !config?.pull_cup) return null;
    this.price = drawPrice(cards.length, config.pull_cup, this.price);
    return this.price;
  };

  pullCard = async (slot: number): Promise<void> => {
    const { drawn, waiting } = this.current();
    const { own, counter, getDrawable } = this.parts;
    if (drawn || waiting !== undefined || this.price === undefined) return;
    this.set({ waiting: slot });
    const pet = pickByWeight(await getDrawable(), ({ card_play }) => card_play);
    const isPaid = !!pet && (await own.draw(pet.card_id, this.price));
    if (isPaid) await counter.show();
    this.set(isPaid ? { drawn: { pet, slot, isShown: false } } : {});
  };

  /** The card has landed. */
  onLanded = (): void => {
    const { drawn } = this.current();
    if (drawn) this.set({ drawn: { ...drawn, isShown: true } });
  };

  onPullNext = (): void => this.set({});
}
