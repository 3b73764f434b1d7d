/**
 * Tells a browser's screen reader what the toolkit's browser half drops: descriptions, and whether a button that takes taps
 * is off. For a `ref`.
 */
export const inBrowser =
  (attributes: { 'aria-disabled'?: boolean | null; 'aria-description'?: string }) => (element: unknown) => {
    const button = element as Partial<HTMLElement> | null;
    for (const [name, value] of Object.entries(attributes)) {
      if (value == null) button?.removeAttribute?.(name);
      else button?.setAttribute?.(name, String(value));
    }
  };
