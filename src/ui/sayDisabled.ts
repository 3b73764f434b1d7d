/**
 * Tells a browser's screen reader that a button is off although it takes taps, to say why. The toolkit's browser half
 * drops `aria-disabled` unless the button is switched off altogether. For the button's `ref`.
 */
export const sayDisabled = (disabled: boolean) => (element: unknown) =>
  (element as Partial<HTMLElement> | null)?.setAttribute?.('aria-disabled', String(disabled));
