import { useSyncExternalStore } from 'react';

/** One value that lives outside the screens and tells who reads it when it changes. */
export class Store<State> {
  private listeners = new Set<() => void>();

  constructor(private state: State) {}

  current = () => this.state;

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  set = (state: State) => {
    if (Object.is(state, this.state)) return;
    this.state = state;
    // A copy, as listeners come and go while they are told.
    for (const listener of Array.from(this.listeners)) listener();
  };

  /** Changes some fields of a record. */
  protected update = (changes: Partial<State>) => this.set({ ...this.state, ...changes });

  protected hasListeners = () => this.listeners.size > 0;
}

export function useStore<State>(store: Pick<Store<State>, 'current' | 'subscribe'>): State {
  return useSyncExternalStore(store.subscribe, store.current, store.current);
}

/** As `useStore`, for a part of the value: what reads it is drawn again only when that part changes. */
export function useStorePart<State, Part>(
  store: Pick<Store<State>, 'current' | 'subscribe'>,
  pick: (state: State) => Part,
): Part {
  const part = () => pick(store.current());
  return useSyncExternalStore(store.subscribe, part, part);
}
