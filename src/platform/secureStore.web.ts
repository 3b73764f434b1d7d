import type { KeyValueStore } from './keyValueStore.types';

/** A browser has no keychain: what lies here is as safe as the browser's own storage, and no safer. */
const entry = (key: string) => `secure:${key}`;

export const secureStore: KeyValueStore = {
  async get(key) {
    return localStorage.getItem(entry(key));
  },
  async set(key, value) {
    localStorage.setItem(entry(key), value);
  },
  async remove(key) {
    localStorage.removeItem(entry(key));
  },
};
