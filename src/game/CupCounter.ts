import { Store } from '@/base/Store';
import { Turn } from '@/base/Turn';
import type { CupRecords } from './CupRecords';

export interface CupState {
  /** Cups earned or, below 0, spent since the balance was last shown. */
  cupMove: number;
  /** The balance to show. */
  cupNumber: number;
}

interface CupRule {
  /** The cups that fly in or away before the counter follows. */
  flying?: 'earned' | 'spent';
  /** Whether the same number can fly again during one visit. */
  resets?: boolean;
  /** Shows the balance alone. */
  still?: boolean;
}

/** How each page shows a change of the balance. */
const cupRules = {
  study: { flying: 'earned' },
  word: { flying: 'earned', resets: true },
  cards: { still: true },
  draw: {},
  chat: { flying: 'spent', resets: true },
} satisfies Record<string, CupRule>;

export type CupPage = keyof typeof cupRules;

/** Milliseconds that cups fly before they are counted, and after which the same number may fly again. */
const UPDATE_DELAY = 500;
const RESET_DELAY = 1500;

/** The cup balance in a page's header, read at every visit. */
export class CupCounter extends Store<CupState> {
  private visits = new Turn();
  private timer?: ReturnType<typeof setTimeout>;
  private rule: CupRule;

  constructor(
    private records: Pick<CupRecords, 'balance' | 'shown' | 'keepShown'>,
    page: CupPage,
  ) {
    super({ cupMove: 0, cupNumber: 0 });
    this.rule = cupRules[page];
  }

  /** Resolves whether the balance could be read. */
  show = async (): Promise<boolean> => {
    this.hide();
    const isHere = this.visits.mark();
    const failed = (error: unknown) => console.warn('The cup balance could not be read', error);
    const asked = this.records.balance().catch(failed);
    const seen = await this.records.shown();
    if (!isHere()) return false;
    // The last known number stands there until the answer comes, not 0.
    if (seen && !this.current().cupNumber) this.set({ cupMove: 0, cupNumber: seen });
    const balance = await asked;
    if (!isHere() || typeof balance !== 'number') return false;
    const { flying, still } = this.rule;
    const shown = seen ?? balance;
    const cupMove = still ? 0 : balance - shown;
    const flies = flying === 'earned' ? cupMove > 0 : flying === 'spent' && cupMove < 0;
    if (!flies) {
      this.set({ cupMove, cupNumber: balance });
      await this.records.keepShown(balance);
      return true;
    }
    // A page that spends has lowered its number by itself.
    this.set({ cupMove, cupNumber: flying === 'earned' ? shown : this.current().cupNumber });
    this.timer = setTimeout(() => this.syncCup(balance), UPDATE_DELAY);
    return true;
  };

  /** Cups that have not been counted yet are counted at the next visit. */
  hide = (): void => {
    this.visits.next();
    clearTimeout(this.timer);
  };

  /** Shows that cups are spent before the back end has said so. */
  lower = (amount: number): void => {
    const { cupMove, cupNumber } = this.current();
    this.set({ cupMove, cupNumber: Math.max(cupNumber - amount, 0) });
  };

  private syncCup(cupNumber: number) {
    this.update({ cupNumber });
    void this.records.keepShown(cupNumber);
    if (!this.rule.resets) return;
    this.timer = setTimeout(() => this.update({ cupMove: 0 }), RESET_DELAY);
  }
}
