import type { AppPhase, AppState } from './appState.types';
import { INSIDE } from './browserHistory';

const opened = new URL(window.location.href);
for (const name of ['platform', 'model']) opened.searchParams.delete(name);

function phase(): AppPhase {
  return document.visibilityState === 'hidden' ? 'background' : 'active';
}

const urlListeners = new Set<(url: string) => void>();

/** "#/app/game?giveId=12" typed behind the running app's address arrives like a link that a phone hands over. */
window.addEventListener('hashchange', () => {
  const { hash, pathname, search, origin } = window.location;
  if (!hash.startsWith('#/')) return;
  window.history.replaceState(INSIDE, '', pathname + search);
  for (const listener of Array.from(urlListeners)) listener(origin + hash.slice(1));
});

export const appState: AppState = {
  async initialUrl() {
    return opened.pathname === '/' ? null : opened.href;
  },
  onUrl(listener) {
    urlListeners.add(listener);
    return () => {
      urlListeners.delete(listener);
    };
  },
  phase,
  onPhase(listener) {
    const tell = () => listener(phase());
    document.addEventListener('visibilitychange', tell);
    return () => document.removeEventListener('visibilitychange', tell);
  },
};
