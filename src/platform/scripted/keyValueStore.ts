import type { ListedStore } from '../keyValueStore.types';

/** Keeps its entries in memory; with `broken` set, every call fails. */
export class ScriptedKeyValueStore implements ListedStore {
  entries: Map<string, string>;
  broken = false;

  constructor(entries: Record<string, string> = {}) {
    this.entries = new Map(Object.entries(entries));
  }

  private async reach() {
    if (this.broken) throw new Error('The store is broken');
    return this.entries;
  }

  get = async (key: string) => (await this.reach()).get(key) ?? null;
  set = async (key: string, value: string) => {
    (await this.reach()).set(key, value);
  };
  remove = async (key: string) => {
    (await this.reach()).delete(key);
  };
  keys = async () => [...(await this.reach()).keys()];
}

export const keyValueStore = new ScriptedKeyValueStore();
