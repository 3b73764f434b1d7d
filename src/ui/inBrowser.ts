/**
 * Tells a browser's screen reader what the toolkit's browser half drops: `aria-disabled` of a button that takes taps to say
 * why it is off, and descriptions. For a `ref`.
 */
export const inBrowser =
  (attributes: { 'aria-disabled'?: boolean | null; 'aria-description'?: string }) => (element: unknown) => {
    for (const [name, value] of Object.entries(attributes))
      if (value != null) (element as Partial<HTMLElement> | null)?.setAttribute?.(name, String(value));
  };
