import type { BackButton } from './backButton.types';
import { INSIDE, OUTSIDE } from './browserHistory';

/** The windows that can be seen; those of covered pages stay in the document. */
const openWindows = () =>
  [...document.querySelectorAll('[role="dialog"]')].filter(
    (element) => element.checkVisibility({ visibilityProperty: true }) && !element.closest('[inert]'),
  );

/** Windows close with Escape; true when one is open, whether it may be left or not. */
function leaveWindow(): boolean {
  const alert = document.querySelector('dialog[open]');
  if (alert) {
    alert.dispatchEvent(new Event('cancel', { cancelable: true }));
    return true;
  }
  if (openWindows().length === 0) return false;
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  return true;
}

/** The browser's own "back" acts like a phone's: it finds an entry of history that lies before the app's pages. */
export const backButton: BackButton = {
  handle(goBack) {
    const keep = () => window.history.pushState(INSIDE, '');
    window.history.replaceState(OUTSIDE, '');
    keep();
    function pressed({ state }: PopStateEvent) {
      // Entries without a state of ours are links, on their way in.
      if (typeof state?.inApp !== 'boolean') return;
      const stays = leaveWindow() || goBack();
      if (stays && !state.inApp) keep();
      else if (!stays) window.history.back();
    }
    window.addEventListener('popstate', pressed);
    return () => window.removeEventListener('popstate', pressed);
  },
  closes(close) {
    function pressed({ key }: KeyboardEvent) {
      // A window over it is left first.
      if (key === 'Escape' && openWindows().length === 1) close();
    }
    document.addEventListener('keyup', pressed);
    return () => document.removeEventListener('keyup', pressed);
  },
};
