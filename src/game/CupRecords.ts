import { recordOf } from '@/base/reading';
import type { CupBalance, GameContentRecord, PointEntry } from '@/base/records';
import type { ApiClient, ApiEnvelope } from '@/net/http/ApiClient';
import type { KeyValueStore } from '@/platform/keyValueStore.types';

const readBalance = recordOf<Partial<CupBalance>>({ 剩余积分: 'number' });

/** The balance that any page of the app has shown last, as decimal text. */
const SHOWN_KEY = 'cupNumber';
/** The student whose balance that is. */
const OWNER_KEY = 'cupNumber-usId';

const MILESTONES = {
  100: { type: 'cup100', remark: '奖杯满百' },
  1000: { type: 'cup1000', remark: '奖杯满千' },
} as const;

export type CupMilestone = keyof typeof MILESTONES;

/** A student's cups: the balance that the back end keeps, and what the pupil has already seen of it. */
export class CupRecords {
  constructor(
    private client: Pick<ApiClient, 'one' | 'post' | 'postRaw'>,
    private store: KeyValueStore,
    private studentId: () => number | null,
  ) {}

  /** Null when the back end doesn't say; fails without an answer. */
  balance = async (usId = this.studentId()): Promise<number | null> => {
    const asked = { usId, type: 'card' };
    const answer = await this.client.one('/game/point/stat', asked, readBalance);
    return answer && (answer.剩余积分 ?? 0);
  };

  /** The back end's whole answer; null when it is lost. Never fails. */
  spend = (
    usId: number | null,
    { amount, ...entry }: Pick<PointEntry, 'amount' | 'reason' | 'remark'>,
  ): Promise<ApiEnvelope | null> => {
    const spent: PointEntry = { usId, type: 'card', amount: 0 - amount, ...entry };
    return this.client.postRaw('/game/point', spent);
  };

  /** Undefined when the phone only knows what another pupil has seen. */
  shown = async (): Promise<number | undefined> => {
    const [text, owner] = await Promise.all(
      [SHOWN_KEY, OWNER_KEY].map((key) => this.store.get(key).catch(() => null)),
    );
    // Older versions kept no student.
    return owner && owner !== String(this.studentId()) ? undefined : Number(text) || 0;
  };

  keepShown = async (cups: number): Promise<void> => {
    const entries = { [SHOWN_KEY]: cups, [OWNER_KEY]: this.studentId() };
    await Promise.all(
      // When this fails, the next page shows the same change once more.
      Object.entries(entries).map(([key, value]) => this.store.set(key, String(value)).catch(() => {})),
    );
  };

  /** True only the first time that a student reaches it; fails without an answer. */
  reach = async (milestone: CupMilestone): Promise<boolean> => {
    const record: GameContentRecord = {
      usId: this.studentId(),
      ...MILESTONES[milestone],
      content: '{}',
    };
    return Boolean(await this.client.post('/game/content', record));
  };
}
