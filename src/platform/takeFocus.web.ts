import type { TakeFocus } from './takeFocus.types';

export const takeFocus: TakeFocus = (view) => {
  const before = document.activeElement as HTMLElement | null;
  const element = view as unknown as HTMLElement | null;
  const others = [...(element?.parentElement?.children ?? [])].filter(
    (other) => other !== element && !other.hasAttribute('inert'),
  );
  element?.focus();
  // The Tab key would go on to what lies under the view.
  for (const other of others) other.setAttribute('inert', '');
  return () => {
    for (const other of others) other.removeAttribute('inert');
    // A page that comes back takes no focus yet.
    setTimeout(() => {
      if (document.activeElement === document.body) before?.focus({ preventScroll: true });
    });
  };
};
