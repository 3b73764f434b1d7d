import type { KeyValueStore } from '@/platform/keyValueStore.types';

/** `current`, taking over what an earlier version of the app left in `former`. */
export function movedStore(current: KeyValueStore, former: KeyValueStore): KeyValueStore {
  return {
    async get(key) {
      const text = await current.get(key);
      if (text) return text;
      const old = await former.get(key);
      if (old) {
        // Until the new copy is safe the old one is the only one.
        await current.set(key, old).then(
          () => former.remove(key),
          (error) => console.warn('保存缓存失败', error),
        );
      }
      return old;
    },
    set: (key, value) => current.set(key, value),
    async remove(key) {
      const results = await Promise.allSettled([current.remove(key), former.remove(key)]);
      for (const result of results) if (result.status === 'rejected') throw result.reason;
    },
  };
}
