import { within } from '@/base/within';
import type { AudioLists } from './AudioLists';
import type { Heard } from './heard';
import type { OfflineStore } from './OfflineStore';
import { type Entry, keyOf } from './units';

interface SourcesParts {
  store: Pick<OfflineStore, 'open' | 'hear' | 'isWhole'>;
  lists: Pick<AudioLists, 'hear' | 'current' | 'set'>;
}

/** Milliseconds for the back end while there is something else to hear. */
const PATIENCE = 6000;

/** Has what there is to hear of each content, from the phone or else from the back end. */
export class Sources {
  private asked = new Map<string, Promise<Heard | null>>();

  constructor(private parts: SourcesParts) {}

  /** Learns what is on the phone. Never fails. */
  open = () => this.parts.store.open().catch((error) => console.warn('Downloads could not be read', error));

  isOnPhone = (entry: Entry) => this.parts.store.isWhole(keyOf(entry));

  /** Whether only a network would bring a content, and there is none. */
  isMissing = (entry: Entry) => this.parts.lists.current().isOffline && !this.isOnPhone(entry);

  /** Null for a content that is gone; fails without a network. */
  hear = (entry: Entry): Promise<Heard | null> => {
    const key = keyOf(entry);
    const asked = this.asked.get(key) ?? this.ask(entry);
    this.asked.set(key, asked);
    asked.catch(() => this.asked.delete(key));
    return asked;
  };

  /** As `hear`, for who has something else to do. A network that keeps silent counts as gone until it answers. */
  hearSoon = (entry: Entry) =>
    within(PATIENCE, this.hear(entry), 'late').catch((error) => {
      this.parts.lists.set({ isOffline: true });
      throw error;
    });

  /** Asks anew from now on. */
  forget = () => this.asked.clear();

  private async ask(entry: Entry) {
    const { store, lists } = this.parts;
    return (await store.hear(keyOf(entry)).catch(() => undefined)) ?? lists.hear(entry);
  }
}
