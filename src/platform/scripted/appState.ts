import type { AppPhase, AppState } from '../appState.types';

type Listener<Value> = (value: Value) => void;

export class ScriptedAppState implements AppState {
  private current: AppPhase = 'active';
  private urlListeners = new Set<Listener<string>>();
  private phaseListeners = new Set<Listener<AppPhase>>();

  constructor(public openedBy: string | null = null) {}

  initialUrl = async () => this.openedBy;
  onUrl = (listener: Listener<string>) => {
    this.urlListeners.add(listener);
    return () => {
      this.urlListeners.delete(listener);
    };
  };
  phase = () => this.current;
  onPhase = (listener: Listener<AppPhase>) => {
    this.phaseListeners.add(listener);
    return () => {
      this.phaseListeners.delete(listener);
    };
  };

  /** A link reaches the running app. */
  open(url: string) {
    for (const listener of Array.from(this.urlListeners)) listener(url);
  }

  /** How many still listen for the phase. */
  followers = () => this.phaseListeners.size;

  enter(phase: AppPhase) {
    this.current = phase;
    for (const listener of Array.from(this.phaseListeners)) listener(phase);
  }
}

export const appState = new ScriptedAppState();
