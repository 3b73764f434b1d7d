import type { StudyPlan } from './records';

/** Events that pages tell each other by name, with what they carry. */
export interface AppEvents {
  /** A page of the word-plan wizard changed the plan that another one edits. */
  updatePlan: Partial<StudyPlan> & Record<string, unknown>;
  'listen-offline-status': undefined;
  /** A dictated favourite was removed; carries the student's id. */
  favoriteDictationRefresh: number;
}

type Listener<Name extends keyof AppEvents> = (payload: AppEvents[Name]) => void;

class EventHub {
  private listeners = new Map<keyof AppEvents, Set<Listener<never>>>();

  subscribe<Name extends keyof AppEvents>(name: Name, listener: Listener<Name>) {
    const all = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, all.add(listener));
    return () => {
      all.delete(listener);
    };
  }

  trigger<Name extends keyof AppEvents>(name: Name, payload: AppEvents[Name]) {
    for (const listener of [...(this.listeners.get(name) ?? [])]) (listener as Listener<Name>)(payload);
  }
}

export const events = new EventHub();
