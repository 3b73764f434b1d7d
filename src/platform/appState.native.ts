import { Linking, AppState as ReactNativeAppState } from 'react-native';
import type { AppPhase, AppState } from './appState.types';

let current: AppPhase = ReactNativeAppState.currentState === 'background' ? 'background' : 'active';
const listeners = new Set<(phase: AppPhase) => void>();

ReactNativeAppState.addEventListener('change', (state) => {
  // "inactive" passes by whenever a system dialog covers the app; the pupil hasn't left.
  if ((state !== 'active' && state !== 'background') || state === current) return;
  current = state;
  for (const listener of Array.from(listeners)) listener(state);
});

export const appState: AppState = {
  initialUrl: async () => (await Linking.getInitialURL()) ?? null,
  onUrl(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  phase: () => current,
  onPhase(listener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
