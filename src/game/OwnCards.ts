import { readJson } from '@/base/json';
import { beforeSecondTry, pause } from '@/base/pause';
import { Queue } from '@/base/Queue';
import type { KeyValueStore } from '@/platform/keyValueStore.types';
import type { CardLists, Changed } from './CardLists';
import type { CupRecords } from './CupRecords';
import { type CardChange, drawCard } from './cardChanges';
import type { PetCard } from './records';

/** Milliseconds in which a payment may still arrive whose answer the phone no longer awaits. */
const LATE_PAYMENT = 3000;

type Payment = 'paid' | 'unpaid' | 'unsure';

/** A drawn card that is paid and that no reading of the list has shown yet. */
interface PaidCard {
  id: number;
  price: number;
  /** How many of this kind the list held before. */
  owned: number;
  /** The back end doesn't take it: the cups are to be given back. */
  isRefused?: boolean;
}

/**
 * "failed": the pupil has neither paid nor got a card. "blocked": the same, because an earlier card is still to be saved
 * or paid back. "unsaved": the card is paid and follows later. "unsure": nobody knows whether it is paid.
 */
export type DrawOutcome = 'drawn' | 'unsaved' | 'failed' | 'blocked' | 'unsure';

const countOf = (cards: readonly PetCard[], id: number) =>
  cards.filter((card) => card.id === id && card.lv === 1).length;

/**
 * The current pupil's cards. A paid card stays on the phone until a later reading of the list holds it: another device
 * that draws in the same second writes a list without it.
 */
export class OwnCards {
  /** A paid card must not be brought into the list, or paid back, by two at once. */
  private queue = new Queue();

  constructor(
    private lists: Pick<CardLists, 'read' | 'change'>,
    private cups: Pick<CupRecords, 'spend' | 'balance'>,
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

  /** Pays for a card and adds it. Never fails. */
  draw = async (id: number, price: number): Promise<DrawOutcome> => {
    const outcome = await this.queue.run(() => this.buy(id, price));
    if (outcome === 'drawn') void beforeSecondTry().then(this.read);
    return outcome;
  };

  private async buy(id: number, price: number): Promise<DrawOutcome> {
    const usId = this.studentId();
    // The phone remembers one paid card: the next draw waits also for cups that are still to be given back.
    if (!(await this.settle(usId)) || (await this.kept(usId)).id) return 'blocked';
    const cards = await this.lists.read(usId);
    if (!cards) return 'failed';
    const payment = await this.pay(usId, price);
    if (payment !== 'paid') return payment === 'unsure' ? 'unsure' : 'failed';
    const paid = { id, price, owned: countOf(cards, id) };
    await this.keep(usId, paid);
    // Another device may have drawn while this one has paid, so the list is read anew.
    const { outcome } = await this.lists.change(usId, drawCard(id));
    if (outcome !== 'refused') return outcome === 'written' ? 'drawn' : 'unsaved';
    await this.giveBack(usId, paid);
    return 'failed';
  }

  /** A payment whose answer is lost shows in the balance. With a price below 0 the pupil gets cups back. */
  private async pay(usId: number | null, price: number, remark?: string): Promise<Payment> {
    const balance = () => this.cups.balance(usId).catch(() => null);
    const before = await balance();
    if (before === null) return 'unpaid';
    const reply = await this.cups.spend(usId, { amount: price, reason: '抽卡消费', remark });
    if (reply && reply.code < 500) return reply.code === 200 && reply.data ? 'paid' : 'unpaid';
    let after = await balance();
    if (after === before) {
      await pause(LATE_PAYMENT);
      after = await balance();
    }
    return after === before - price ? 'paid' : 'unsure';
  }

  /** Brings a paid card into the list, if there is one left. False while that isn't certain. */
  private async settle(usId: number | null): Promise<boolean> {
    const paid = await this.kept(usId);
    if (!paid.id) return true;
    if (paid.isRefused) {
      await this.giveBack(usId, paid);
      return true;
    }
    const { remark, apply } = drawCard(paid.id);
    const bring = () =>
      this.lists.change(usId, {
        remark,
        apply: (cards) => (countOf(cards, paid.id) > paid.owned ? undefined : apply(cards)),
      });
    let { outcome } = await bring();
    if (outcome === 'written') ({ outcome } = await bring());
    if (outcome === 'refused') await this.giveBack(usId, paid);
    if (outcome === 'no such card') await this.forget(usId);
    return outcome !== 'unread' && outcome !== 'unconfirmed';
  }

  /** Pays for a card that the list doesn't take. Tried again at each visit until the back end confirms it. */
  private async giveBack(usId: number | null, paid: PaidCard) {
    await this.keep(usId, { ...paid, isRefused: true });
    if ((await this.pay(usId, -paid.price, '退还')) === 'paid') await this.forget(usId);
  }

  private kept = async (usId: number | null) =>
    readJson<PaidCard>(await this.store.get(keyOf(usId)).catch(() => null)) as PaidCard;
  private keep = (usId: number | null, paid: PaidCard) =>
    this.store.set(keyOf(usId), JSON.stringify(paid)).catch(logged);
  private forget = (usId: number | null) => this.store.remove(keyOf(usId)).catch(logged);
}

const keyOf = (usId: number | null) => `qz-paid-card:${usId}`;
const logged = (error: unknown) => console.warn('The paid card could not be kept on the phone', error);
