import { Store } from '@/base/Store';
import type { AppPhase } from '@/platform/appState.types';

export interface AuthStateParts {
  /** Tells whether the stored records name a signed-in student. */
  restore(): Promise<boolean>;
  /** Whether the session has ended. */
  signOut(): Promise<boolean>;
  phase(): AppPhase;
  onPhase(listener: (phase: AppPhase) => void): () => void;
  analytics: { foreground(active: boolean): void };
}

export interface AuthSnapshot {
  /** A check is running: at start, and for a moment at every return to the app. */
  loading: boolean;
  loggedIn: boolean;
}

/** Whether a pupil is signed in, checked anew whenever the app comes to the front. */
export class AuthState extends Store<AuthSnapshot> {
  constructor(private parts: AuthStateParts) {
    super({ loading: true, loggedIn: false });
  }

  /** Follows the app to the front and away. Returns the function that ends it. */
  start(): () => void {
    const { analytics, phase, onPhase } = this.parts;
    analytics.foreground(phase() === 'active');
    return onPhase((now) => {
      analytics.foreground(now === 'active');
      if (now === 'active') void this.refresh();
    });
  }

  refresh = async (): Promise<void> => {
    this.update({ loading: true });
    try {
      const loggedIn = await this.parts.restore();
      this.update({ loggedIn });
      if (loggedIn && this.parts.phase() === 'active') this.parts.analytics.foreground(true);
    } finally {
      this.update({ loading: false });
    }
  };

  logout = async (): Promise<void> => {
    if (await this.parts.signOut()) this.update({ loggedIn: false });
  };
}
