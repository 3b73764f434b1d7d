import type { Catalogue } from './catalogue.ts';
import type { Store } from './store.ts';

/** What an account does now, so that the recognition can guess what is said. */
export interface Practising {
  usId: number;
  /** The content that the app asked for last, and of which of its actions it asked for the records. */
  tbcId: number;
  planEncode?: string;
  /** How many recordings have been written down since. */
  heard?: number;
  /** What the pupil could say to Rilo now on the phone. */
  answers?: string[];
}

/** What every service works with. */
export interface World {
  store: Store;
  catalogue: Catalogue;
  now(): number;
  /** Milliseconds by which the clock of the services goes ahead of this machine's. */
  ahead: number;
  /** Whom the codes of the browser's WeChat and Apple stand-ins sign in; see `backend/signIn.ts`. */
  signInAs: string;
  /** Tokens from before this moment no longer hold. */
  sessionsSince: number;
  /** By account. */
  practising: Map<number, Practising>;
}
