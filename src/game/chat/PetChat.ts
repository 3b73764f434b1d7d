import { Store } from '@/base/Store';
import { Turn } from '@/base/Turn';
import { readReply, said } from '@/net/aiReply';
import type { AiClient } from '@/net/http/AiClient';
import type { ToastService } from '@/ui/toast';
import type { CupCounter } from '../CupCounter';
import type { CupRecords } from '../CupRecords';
import type { PetChatCard, PetGameConfig } from '../records';

export interface PetChatState {
  persona: PetChatCard;
  /** The greeting, then in turns what the pupil and what the pet has said. */
  history: string[];
  /** What the pupil has just said, until the pet answers. */
  pending: string;
  input: string;
  /** Cups for a reply; absent until it is known for this pupil. */
  price?: number;
  /** Neither balance nor price could be read, and no earlier price is known. */
  hasFailed?: boolean;
  /** A reply is being paid for. */
  isPaying: boolean;
}

interface PetChatParts {
  ai: Pick<AiClient, 'post'>;
  cups: Pick<CupRecords, 'spend'>;
  counter: Pick<CupCounter, 'show' | 'lower' | 'current'>;
  toast: Pick<ToastService, 'say'>;
  getGameConfig(): Promise<PetGameConfig | null>;
  ensureConsent(): Promise<boolean>;
  studentId(): number | null;
}

const REPLY_LIMIT = 15_000;

/** One talk with a pet, kept in memory only. What arrives after it has closed, or for another pupil, is dropped. */
export class PetChat extends Store<PetChatState> {
  private visit = new Turn();
  private priceOwner?: number | null;
  private isBusy = false;

  constructor(
    private parts: PetChatParts,
    persona: PetChatCard,
  ) {
    super({ persona, history: [persona.info], pending: '', input: '', isPaying: false });
  }

  /** Begins anew, with another pet if one is named. */
  open = (persona = this.current().persona): void => {
    this.visit.next();
    this.isBusy = false;
    const { price } = this.current();
    this.set({ persona, history: [persona.info], pending: '', input: '', isPaying: false, price });
  };

  close = (): void => {
    this.visit.next();
  };

  type = (input: string): void => this.update({ input });

  /** Reads the balance, then the price. Without both nothing can be sent. */
  getCupData = async (): Promise<void> => {
    const isHere = this.mark();
    const { counter, getGameConfig, studentId } = this.parts;
    this.update({ hasFailed: false });
    const price = (await counter.show()) && isHere() ? (await getGameConfig())?.chat_cup : undefined;
    if (!isHere()) return;
    if (!Number.isFinite(price)) {
      this.update({ hasFailed: this.current().price === undefined });
      return;
    }
    this.priceOwner = studentId();
    this.update({ price });
  };

  /** "short" when the pupil has too few cups. */
  sendMessage = async (): Promise<'short' | undefined> => {
    const { persona, history, input, price } = this.current();
    const { ai, ensureConsent, counter, toast, studentId } = this.parts;
    const message = input.trim();
    if (!message || this.isBusy || price === undefined || this.priceOwner !== studentId()) return undefined;
    if (counter.current().cupNumber < price) return 'short';
    const isHere = this.mark();
    const dialog = [...history, message];
    this.isBusy = true;
    if ((await ensureConsent()) && isHere()) {
      this.update({ pending: message, input: this.current().input === input ? '' : this.current().input });
      const request = { dialog: JSON.stringify(dialog), prompt: persona.prompt };
      const answer = await ai.post('api/other/open_dialog', request, { timeout: REPLY_LIMIT });
      if (!isHere()) return undefined;
      const reply = readReply(answer, { ai: said.text })?.ai?.trim();
      if (reply) {
        this.update({ history: [...dialog, reply], pending: '', isPaying: true });
        await this.pay(price, isHere);
      } else {
        this.update({ input: this.current().input || input });
        toast.say('暂未收到回复，请重试', 2200);
      }
    }
    if (isHere()) {
      this.isBusy = false;
      this.update({ pending: '', isPaying: false });
    }
    return undefined;
  };

  private async pay(price: number, isHere: () => boolean) {
    const { cups, counter, toast, studentId } = this.parts;
    counter.lower(price);
    const { name } = this.current().persona;
    const reply = await cups.spend(studentId(), { amount: price, reason: '宠物对话', remark: name });
    if (!isHere()) return;
    if (reply?.code !== 200) toast.say('奖杯扣除结果待确认', 1800);
    void this.getCupData();
  }

  /** Whether it is still the same talk of the same pupil. */
  private mark() {
    const isSameTalk = this.visit.mark();
    const student = this.parts.studentId();
    return () => isSameTalk() && this.parts.studentId() === student;
  }
}
