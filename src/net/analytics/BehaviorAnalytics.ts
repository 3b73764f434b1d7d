export interface Identity {
  /** Account and student together. */
  key: string;
  usId: number;
}

export interface BehaviorEvent {
  schemaVersion: 1;
  eventId: string;
  sessionId: string;
  eventName: 'foreground';
  page: 'app';
  /** ISO time in UTC with milliseconds. */
  occurredAt: string;
  usId: number;
}

interface BehaviorAnalyticsParts {
  identity(): Identity | null;
  hasConsent(): Promise<boolean>;
  newId(): string;
  now(): number;
  send(event: BehaviorEvent, identity: Identity): Promise<void>;
}

/** From coming to the front until leaving it. `told` is who the back end has heard of, or is about to. */
interface Visit {
  id: string;
  told?: Identity;
}

/** Tells the back end once per visit that a signed-in pupil has opened the app. Its failures are silent. */
export class BehaviorAnalytics {
  private visit?: Visit;

  constructor(private parts: BehaviorAnalyticsParts) {}

  foreground = (active: boolean): void => {
    if (!active) {
      this.visit = undefined;
      return;
    }
    this.visit ??= { id: this.parts.newId() };
    void this.tell(this.visit);
  };

  private async tell(visit: Visit) {
    const { identity, hasConsent, newId, now, send } = this.parts;
    const who = identity();
    if (!who || visit.told?.key === who.key) return;
    visit.told = who;
    const event: BehaviorEvent = {
      schemaVersion: 1,
      eventId: newId(),
      sessionId: visit.id,
      eventName: 'foreground',
      page: 'app',
      occurredAt: new Date(now()).toISOString(),
      usId: who.usId,
    };
    const agreed = await hasConsent().catch(() => false);
    if (agreed && this.visit === visit && identity()?.key === who.key) {
      await send(event, who).catch(() => {});
    } else if (visit.told === who) {
      // Nothing was sent: the next call of this visit tries again.
      visit.told = undefined;
    }
  }
}
