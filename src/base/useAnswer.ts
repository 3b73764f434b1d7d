import { useEffect, useEffectEvent, useState } from 'react';

interface Asked<Answer> {
  /** The last one; it stays while a newer question runs. */
  answer?: Answer;
  /** The last question was refused or had no answer. */
  failed: boolean;
}

/**
 * Asks when the page opens, and again whenever `about` changes. What comes after the page was closed, or after a newer
 * question, changes nothing. Null is a refusal.
 */
export function useAnswer<Answer>(ask: () => Promise<Answer | null>, about?: string | number) {
  const [asked, setAsked] = useState<Asked<Answer>>({ failed: false });
  const [tries, setTries] = useState(0);
  const question = useEffectEvent(ask);
  // biome-ignore lint/correctness/useExhaustiveDependencies: these two say when to ask
  useEffect(() => {
    let late = false;
    const show = (answer: Answer | null) => {
      if (!late)
        setAsked((before) => (answer === null ? { ...before, failed: true } : { answer, failed: false }));
    };
    question().then(show, (error) => {
      console.warn('A page could not load what it shows', error);
      show(null);
    });
    return () => {
      late = true;
    };
  }, [about, tries]);
  function retry() {
    setAsked({ ...asked, failed: false });
    setTries(tries + 1);
  }
  return { ...asked, retry };
}
