import type { KeyValueStore } from '@/platform/keyValueStore.types';

export const AI_CONSENT_KEY = 'qz-ai-consent';
/** The version of the question's text: a higher one asks everybody again. */
export const AI_CONSENT_VERSION = 1;

type Presenter = () => Promise<boolean>;
/** The visit of the page on top: opened twice, a page has two keys. */
type RouteKeyReader = () => string | undefined;

function countsAsConsent(stored: string | null): boolean {
  try {
    return stored ? JSON.parse(stored)?.v === AI_CONSENT_VERSION : false;
  } catch {
    return false;
  }
}

/**
 * Whether voice, texts and photos may go to outside AI services. A yes is stored; a no isn't, so the next
 * feature asks again.
 */
export class AiConsentService {
  /** Undefined until it has been read from the store. */
  private granted?: boolean;
  private pending?: Promise<boolean>;
  private presenter?: Presenter;
  private routeKey?: RouteKeyReader;
  private retry?: () => void;
  private listeners = new Set<(granted: boolean) => void>();

  constructor(private store: KeyValueStore) {}

  setPresenter = (presenter: Presenter | null, routeKey?: RouteKeyReader) => {
    this.presenter = presenter ?? undefined;
    this.routeKey = presenter ? routeKey : undefined;
  };

  subscribe = (listener: (granted: boolean) => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  isGranted = () => this.granted === true;

  /** Whether somebody waits for the pupil's answer. */
  isAsking = () => this.pending !== undefined;

  load = async (): Promise<boolean> => {
    if (this.granted !== undefined) return this.granted;
    const stored = await this.store.get(AI_CONSENT_KEY).catch(() => null);
    // An answer given while the store was read is newer.
    this.granted ??= countsAsConsent(stored);
    return this.granted;
  };

  /** Asks unless the pupil has agreed before. Callers during one question share its answer. */
  ensure = (): Promise<boolean> => {
    if (this.granted) return Promise.resolve(true);
    if (this.pending) return this.pending;
    const question = this.ask().finally(() => {
      if (this.pending === question) this.pending = undefined;
    });
    this.pending = question;
    return question;
  };

  /**
   * For an action that can't wait. Answers at once; after a no it runs `retry` when the pupil agrees, if the page is
   * still the same visit and no later action took its place.
   */
  gate = (retry: () => void): boolean => {
    if (this.granted) return true;
    const asked = this.routeKey?.();
    const guarded = () => {
      if (!this.routeKey || this.routeKey() === asked) retry();
    };
    this.retry = guarded;
    void this.ensure().then((yes) => {
      if (this.retry !== guarded) return;
      this.retry = undefined;
      if (yes) guarded();
    });
    return false;
  };

  grant = async () => {
    this.change(true);
    const record = JSON.stringify({ v: AI_CONSENT_VERSION, at: Date.now() });
    await this.store.set(AI_CONSENT_KEY, record).catch((error) => {
      console.warn('persist ai-consent failed', error);
    });
  };

  revoke = async () => {
    this.change(false);
    await this.store.remove(AI_CONSENT_KEY).catch((error) => {
      console.warn('remove ai-consent failed', error);
    });
  };

  private async ask(): Promise<boolean> {
    if (await this.load()) return true;
    try {
      if (!(await this.presenter?.())) return false;
    } catch {
      return false;
    }
    await this.grant();
    return true;
  }

  private change(granted: boolean) {
    this.granted = granted;
    for (const listener of Array.from(this.listeners)) listener(granted);
  }
}
