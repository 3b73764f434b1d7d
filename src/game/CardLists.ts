import { beforeSecondTry } from '@/base/pause';
import { Queues } from '@/base/Queue';
import type { GameContentRecord } from '@/base/records';
import type { ApiClient } from '@/net/http/ApiClient';
import type { CardChange } from './cardChanges';
import { type PetCard, readCards } from './records';

type Student = number | null;

export interface Changed {
  /**
   * "no such card": the list holds no card for the change; "unread": nothing was sent. After "refused" the back end has
   * not taken the list, after "unconfirmed" nobody knows.
   */
  outcome: 'written' | 'no such card' | 'refused' | 'unconfirmed' | 'unread';
  /** The list as the back end holds it; absent when nobody knows. */
  cards?: PetCard[];
}

/** Reads and changes the card lists that the back end keeps, each as one text. */
export class CardLists {
  /** One reading or change of a list at a time. */
  private turns = new Queues<Student>();

  constructor(private client: Pick<ApiClient, 'one' | 'postRaw'>) {}

  /** Waits for changes under way. Null when the list can't be read; never fails. */
  read = (usId: Student): Promise<PetCard[] | null> => this.turns.run(usId, () => this.fetch(usId));

  /** Changes the list as the back end holds it now; whoever else wrote it meanwhile loses nothing. Never fails. */
  change = (usId: Student, { remark, apply }: CardChange): Promise<Changed> =>
    this.turns.run(usId, async () => {
      let wanted: PetCard[] | undefined;
      for (let tries = 0; tries < 2; tries++) {
        if (tries) await beforeSecondTry();
        const cards = await this.fetch(usId);
        if (!cards) break;
        // The first try was written, only its answer was lost.
        if (wanted && JSON.stringify(cards) === JSON.stringify(wanted)) return { outcome: 'written', cards };
        const changed = apply(cards);
        if (!changed) return { outcome: 'no such card', cards };
        wanted = changed;
        const outcome = await this.write({
          usId,
          type: 'GAME_CARD',
          remark,
          content: JSON.stringify(wanted),
        });
        if (outcome === 'written') return { outcome, cards: wanted };
        if (outcome === 'refused') return { outcome, cards };
      }
      return { outcome: wanted ? 'unconfirmed' : 'unread' };
    });

  private async fetch(usId: Student): Promise<PetCard[] | null> {
    try {
      const asked = { usId, type: 'GAME_CARD' };
      return await this.client.one('/game/content/byType', asked, readCards);
    } catch (error) {
      console.warn('The pet cards could not be read', error);
      return null;
    }
  }

  private async write(record: GameContentRecord) {
    const reply = await this.client.postRaw('/game/content', record);
    if (!reply || !(reply.code < 500)) return 'unconfirmed';
    return reply.code === 200 && reply.data ? 'written' : 'refused';
  }
}
