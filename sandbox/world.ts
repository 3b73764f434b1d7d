import type { Catalogue } from './catalogue.ts';
import type { Store } from './store.ts';

/** What every service works with. */
export interface World {
  store: Store;
  catalogue: Catalogue;
  now(): number;
  /** Whom the codes of the browser's WeChat and Apple stand-ins sign in; see `backend/signIn.ts`. */
  signInAs: string;
  /** Tokens from before this moment no longer hold. */
  sessionsSince: number;
  /**
   * By account: the content that the app asked for last, for which student, and what the pupil could say to Rilo now
   * on the phone.
   */
  practising: Map<number, { usId: number; tbcId: number; answers?: string[] }>;
}
