import { Store } from '@/base/Store';

interface AgreementGateParts {
  /** On Android the question opens by itself until the agreement is stored. */
  asksOnEntry: boolean;
  hasAgreedPrivacy(): Promise<boolean>;
  markPrivacyAgreed(): Promise<void>;
}

interface AgreementState {
  /** The box is ticked. It stays so while the app runs, and never longer. */
  agreed: boolean;
  /** The guardian's dialog is open. */
  asking: boolean;
}

/** No sign-in starts before the agreement: one pressed too early waits for the guardian's answer. */
export class AgreementGate extends Store<AgreementState> {
  private pending?: () => void;
  private confirmed = false;

  constructor(private parts: AgreementGateParts) {
    super({ agreed: false, asking: false });
  }

  /** The sign-in page opens; returns what to do when it closes. */
  enter = (): (() => void) => {
    let open = true;
    const ask = async () => {
      if (!(await this.parts.hasAgreedPrivacy()) && open) this.update({ asking: true });
    };
    if (this.parts.asksOnEntry) void ask();
    return () => {
      open = false;
      this.refuse();
    };
  };

  /** Runs the sign-in, now or after the guardian's yes. */
  pass = (signIn: () => void): void => {
    if (this.current().agreed) {
      signIn();
      return;
    }
    this.pending = signIn;
    this.update({ asking: true });
  };

  refuse = (): void => {
    this.confirmed = false;
    this.pending = undefined;
    this.update({ asking: false });
  };

  confirm = (): void => {
    this.confirmed = true;
    this.update({ asking: false });
  };

  /** The dialog has gone from the screen; also called when it never showed. */
  settle = (): void => {
    if (!this.confirmed) return;
    const signIn = this.pending;
    this.confirmed = false;
    this.pending = undefined;
    this.tick(true);
    signIn?.();
  };

  tick = (agreed: boolean): void => {
    this.update({ agreed });
    if (agreed) void this.parts.markPrivacyAgreed();
  };
}
