import type { StudyPlan } from './records';

/** Events that pages tell each other by name, with what they carry. */
interface AppEvents {
  /** A page of the word-plan wizard changed the plan that another one edits. */
  updatePlan: Partial<StudyPlan>;
  'listen-offline-status': undefined;
  /** A dictated favourite was removed; carries the student's id. */
  favoriteDictationRefresh: number;
}

/** Tells events by name, in the order in which their listeners came. */
export class EventHub<Events extends object> {
  private listeners = new Map<keyof Events, Set<(payload: never) => void>>();

  subscribe = <Name extends keyof Events>(name: Name, listener: (payload: Events[Name]) => void) => {
    const all = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, all.add(listener));
    return () => {
      all.delete(listener);
    };
  };

  trigger = <Name extends keyof Events>(name: Name, payload: Events[Name]) => {
    // A copy: who begins to listen meanwhile only hears the next event.
    for (const listener of Array.from(this.listeners.get(name) ?? [])) {
      (listener as (payload: Events[Name]) => void)(payload);
    }
  };

  /** Forgets the listeners of one event, or all. */
  clear = (name?: keyof Events) => {
    if (name) this.listeners.delete(name);
    else this.listeners.clear();
  };
}

export const events = new EventHub<AppEvents>();
