/** A text field, as far as its focus goes. */
export interface Focusable {
  focus(): void;
  isFocused?(): boolean;
}

interface RetryOptions {
  /** Milliseconds before the first try. */
  delay?: number;
  /** The most tries. */
  retries?: number;
  /** Milliseconds between a try and the look whether it has worked. */
  interval?: number;
  /** Asked before each try; false ends them. */
  enabled?(): boolean;
}

/** Focuses a field that may not be there yet, or that the system may still refuse. Returns how to give up. */
export function focusWithRetry(
  target: () => Focusable | null | undefined,
  { delay = 250, retries = 4, interval = 150, enabled = () => true }: RetryOptions = {},
): () => void {
  let tries = 0;
  function attempt() {
    if (!enabled()) return;
    target()?.focus();
    tries++;
    if (tries < retries) timer = setTimeout(check, interval);
  }
  function check() {
    if (enabled() && !target()?.isFocused?.()) attempt();
  }
  let timer = setTimeout(attempt, delay);
  return () => clearTimeout(timer);
}
