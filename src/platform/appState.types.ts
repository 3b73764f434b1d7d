export type AppPhase = 'active' | 'background';

export interface AppState {
  /** The address that opened the app, or null when it was opened from the home screen. */
  initialUrl(): Promise<string | null>;
  /** Addresses that reach the app while it runs. */
  onUrl(listener: (url: string) => void): () => void;
  phase(): AppPhase;
  onPhase(listener: (phase: AppPhase) => void): () => void;
}
