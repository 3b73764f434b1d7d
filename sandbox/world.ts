import type { Store } from './store.ts';

/** What every service works with. */
export interface World {
  store: Store;
  now(): number;
}
