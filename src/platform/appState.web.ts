import type { AppPhase, AppState } from './appState.types';
import { INSIDE } from './browserHistory';

const opened = new URL(window.location.href);
for (const name of ['platform', 'model']) opened.searchParams.delete(name);

function phase(): AppPhase {
  return document.visibilityState === 'hidden' ? 'background' : 'active';
}

export const appState: AppState = {
  async initialUrl() {
    return opened.pathname === '/' ? null : opened.href;
  },
  /** "#/app/game?giveId=12" typed behind the running app's address arrives like a link that a phone hands over. */
  onUrl(listener) {
    function deliver() {
      const { hash, pathname, search, origin } = window.location;
      if (!hash.startsWith('#/')) return;
      window.history.replaceState(INSIDE, '', pathname + search);
      listener(origin + hash.slice(1));
    }
    window.addEventListener('hashchange', deliver);
    return () => window.removeEventListener('hashchange', deliver);
  },
  phase,
  onPhase(listener) {
    const tell = () => listener(phase());
    document.addEventListener('visibilitychange', tell);
    return () => document.removeEventListener('visibilitychange', tell);
  },
};
