import { readJson } from '@/base/json';
import { Queue } from '@/base/Queue';
import type { KeyValueStore } from '@/platform/keyValueStore.types';
import type { CardLists, Changed } from './CardLists';
import type { CupRecords } from './CupRecords';
import { type CardChange, drawCard } from './cardChanges';
import type { PetCard } from './records';

/** A drawn card that is paid and not known to be in the list. */
interface PaidCard {
  id: number;
  price: number;
  /** How many of this kind the list held before. */
  owned: number;
  /** The back end doesn't take it: the cups are to be given back. */
  isRefused?: boolean;
}

const countOf = (cards: readonly PetCard[], id: number) =>
  cards.filter((card) => card.id === id && card.lv === 1).length;

/** The current pupil's cards. A paid card stays on the phone until the list holds it. */
export class OwnCards {
  /** A paid card must not be brought into the list, or paid back, by two at once. */
  private queue = new Queue();

  constructor(
    private lists: Pick<CardLists, 'read' | 'change'>,
    private cups: Pick<CupRecords, 'spend'>,
    private store: KeyValueStore,
    private studentId: () => number | null,
  ) {}

  /** Null when the list can't be read; never fails. */
  read = (): Promise<PetCard[] | null> =>
    this.queue.run(async () => {
      const usId = this.studentId();
      await this.settle(usId);
      return this.lists.read(usId);
    });

  change = (change: CardChange): Promise<Changed> =>
    this.queue.run(async () => {
      const usId = this.studentId();
      // The paid card goes first: whether it has arrived shows in how many of its kind the list holds.
      if (!(await this.settle(usId))) return { outcome: 'unread' };
      return this.lists.change(usId, change);
    });

  /** Pays for a card and adds it. False when the pupil has neither paid nor a card. Never fails. */
  draw = (id: number, price: number): Promise<boolean> => this.queue.run(() => this.buy(id, price));

  private async buy(id: number, price: number): Promise<boolean> {
    const usId = this.studentId();
    if (!(await this.settle(usId))) return false;
    const { outcome } = await this.lists.change(usId, drawCard(id), async (cards) => {
      const reply = await this.cups.spend(usId, { amount: price, reason: '抽卡消费' });
      if (reply?.code !== 200 || !reply.data) return false;
      await this.keep(usId, { id, price, owned: countOf(cards, id) });
      return true;
    });
    if (outcome === 'unread' || outcome === 'stopped') return false;
    if (outcome === 'written') await this.forget(usId);
    if (outcome === 'refused') await this.giveBack(usId, { id, price, owned: 0 });
    return outcome !== 'refused';
  }

  /** Brings a paid card into the list, if there is one left. False while that isn't certain. */
  private async settle(usId: number | null): Promise<boolean> {
    const paid = readJson<PaidCard>(await this.store.get(keyOf(usId)).catch(() => null)) as PaidCard;
    if (!paid.id) return true;
    if (paid.isRefused) {
      await this.giveBack(usId, paid);
      return true;
    }
    const { remark, apply } = drawCard(paid.id);
    const { outcome } = await this.lists.change(usId, {
      remark,
      apply: (cards) => (countOf(cards, paid.id) > paid.owned ? undefined : apply(cards)),
    });
    if (outcome === 'refused') await this.giveBack(usId, paid);
    if (outcome === 'written' || outcome === 'no such card') await this.forget(usId);
    return outcome !== 'unread' && outcome !== 'unconfirmed';
  }

  /** Pays for a card that the list doesn't take. Tried again at each visit until the back end confirms it. */
  private async giveBack(usId: number | null, paid: PaidCard) {
    await this.keep(usId, { ...paid, isRefused: true });
    const reply = await this.cups.spend(usId, { amount: -paid.price, reason: '抽卡消费', remark: '退还' });
    if (reply?.code === 200) await this.forget(usId);
  }

  private keep = (usId: number | null, paid: PaidCard) =>
    this.store.set(keyOf(usId), JSON.stringify(paid)).catch(logged);
  private forget = (usId: number | null) => this.store.remove(keyOf(usId)).catch(logged);
}

const keyOf = (usId: number | null) => `qz-paid-card:${usId}`;
const logged = (error: unknown) => console.warn('The paid card could not be kept on the phone', error);
