import { pause } from '@/base/pause';

/** Milliseconds. */
const BETWEEN_TRIES = 500;

/**
 * Asks again and again while the phone `isWaking` and has no network yet: nobody else would, as the last answers are
 * still on screen. What changes something is sent once.
 */
export function patientFetch(once: typeof fetch, isWaking: () => boolean): typeof fetch {
  const ask: typeof fetch = async (input, init) => {
    try {
      return await once(input, init);
    } catch (error) {
      if (init?.method !== 'GET' || init.signal?.aborted || !isWaking()) throw error;
      await pause(BETWEEN_TRIES);
      return ask(input, init);
    }
  };
  return ask;
}
