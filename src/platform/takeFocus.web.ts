import type { TakeFocus } from './takeFocus.types';

export const takeFocus: TakeFocus = (view) => {
  const before = document.activeElement as HTMLElement | null;
  view?.focus();
  return () => before?.focus({ preventScroll: true });
};
