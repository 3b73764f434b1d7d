import { Store } from '@/base/Store';
import type { ToastService } from '@/ui/toast';
import type { CupCounter } from '../CupCounter';
import type { DrawOutcome, OwnCards } from '../OwnCards';
import { drawPrice, pickByWeight } from '../odds';
import type { PetCardDefinition, PetGameConfig } from '../records';

export interface Drawn {
  pet: PetCardDefinition;
  /** "paid": the card's film still loads. "flying": it is on its way into the frame. */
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
  toast: Pick<ToastService, 'say'>;
  /** The pets that can be drawn. */
  getDrawable(): Promise<PetCardDefinition[]>;
  getGameConfig(): Promise<PetGameConfig | null>;
}

/** What the pupil is told of a draw that went wrong. */
const NEWS: Partial<Record<DrawOutcome, string>> = {
  unsaved: '网络异常，新宠物稍后会出现在你的卡片里',
  failed: '操作失败，请稍后重试',
  blocked: '上一次抽卡还没有处理完，请稍后再抽',
  unsure: '网络异常，不能确定有没有扣除奖杯，请稍后查看',
};

/** One draw after another. */
export class CardPull extends Store<PullState> {
  private price?: number;

  constructor(private parts: PullParts) {
    super({});
  }

  /** What a draw costs, until the next visit. Null when that or the balance can't be read: then a tap draws nothing. */
  getPrice = async (): Promise<number | null> => {
    const { own, counter, getGameConfig } = this.parts;
    const [isKnown, cards, config] = await Promise.all([counter.show(), own.read(), getGameConfig()]);
    if (!isKnown || !cards || !config?.pull_cup) return null;
    this.price = drawPrice(cards.length, config.pull_cup, this.price);
    return this.price;
  };

  pullCard = async (slot: number): Promise<void> => {
    const { own, counter, toast, getDrawable } = this.parts;
    if (this.current().slot !== undefined || this.price === undefined) return;
    this.set({ slot });
    const pet = pickByWeight(await getDrawable(), ({ card_play }) => card_play);
    const outcome = pet ? await own.draw(pet.card_id, this.price) : 'failed';
    const news = NEWS[outcome];
    if (news) toast.say(news);
    if (!pet || (outcome !== 'drawn' && outcome !== 'unsaved')) {
      void counter.show();
      this.set({});
      return;
    }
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
