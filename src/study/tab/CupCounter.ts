import { Store } from '@/base/Store';
import { Turn } from '@/base/Turn';
import type { CupRecords } from '@/game/CupRecords';

export interface CupState {
  /** Cups earned since the balance was last shown; 0 or less when there are none. */
  cupMove: number;
  /** The balance to show. */
  cupNumber: number;
}

/** The counter waits until the earned cups have flown in. */
const UPDATE_DELAY = 500;
const RESET_DELAY = 1500;

/** The cup balance in a tab's header, read at every visit of the tab. */
export class CupCounter extends Store<CupState> {
  private visits = new Turn();
  private timer?: ReturnType<typeof setTimeout>;

  /** `resets` says whether the same gain at the next visit counts as a new one. */
  constructor(
    private records: Pick<CupRecords, 'balance' | 'shown' | 'keepShown'>,
    private resets = false,
  ) {
    super({ cupMove: 0, cupNumber: 0 });
  }

  show = async (): Promise<void> => {
    this.hide();
    const isHere = this.visits.mark();
    const failed = (error: unknown) => console.warn('The cup balance could not be read', error);
    const asked = this.records.balance().catch(failed);
    const seen = await this.records.shown();
    if (!isHere()) return;
    // The pupil's cups don't seem lost while the answer is on its way, or without one.
    if (seen && !this.current().cupNumber) this.set({ cupMove: 0, cupNumber: seen });
    const balance = await asked;
    if (!isHere() || typeof balance !== 'number') return;
    const shown = seen ?? balance;
    const cupMove = balance - shown;
    if (cupMove <= 0) {
      this.set({ cupMove, cupNumber: balance });
      await this.records.keepShown(balance);
      return;
    }
    this.set({ cupMove, cupNumber: shown });
    this.timer = setTimeout(() => this.syncCup(balance), UPDATE_DELAY);
  };

  /** Cups that have not been counted yet are counted at the next visit. */
  hide = (): void => {
    this.visits.next();
    clearTimeout(this.timer);
  };

  private syncCup(cupNumber: number) {
    this.set({ ...this.current(), cupNumber });
    void this.records.keepShown(cupNumber);
    if (!this.resets) return;
    this.timer = setTimeout(() => this.set({ ...this.current(), cupMove: 0 }), RESET_DELAY);
  }
}
