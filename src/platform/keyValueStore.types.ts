/** A persistent store of texts. Every call may fail: a full disk, a locked keychain, a private browser window. */
export interface KeyValueStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface ListedStore extends KeyValueStore {
  keys(): Promise<readonly string[]>;
}
