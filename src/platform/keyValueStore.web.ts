import type { ListedStore } from './keyValueStore.types';

export const keyValueStore: ListedStore = {
  async get(key) {
    return localStorage.getItem(key);
  },
  async set(key, value) {
    localStorage.setItem(key, value);
  },
  async remove(key) {
    localStorage.removeItem(key);
  },
  async keys() {
    return Object.keys(localStorage);
  },
};
