import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';
import type { KeyValueStore } from './keyValueStore.types';

// The app may start in the background while the phone is locked, and no backup may carry a secret away.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** Milliseconds before each further try: Android's key store is busy at times, and answers a moment later. */
const PAUSES = [100, 300, 900];

async function read(key: string, [wait, ...later] = PAUSES): Promise<string | null> {
  try {
    return await getItemAsync(key, options);
  } catch (error) {
    if (wait === undefined) throw error;
    await new Promise((resolve) => setTimeout(resolve, wait));
    return read(key, later);
  }
}

export const secureStore: KeyValueStore = {
  get: (key) => read(key),
  set: (key, value) => setItemAsync(key, value, options),
  remove: (key) => deleteItemAsync(key, options),
};
