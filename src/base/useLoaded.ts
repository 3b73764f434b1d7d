import { useEffect, useEffectEvent, useState } from 'react';

type About = string | number | undefined;

interface Loaded<Answer> {
  about: About;
  answer?: Answer;
  /** The request was refused or had no answer. */
  failed: boolean;
}

/**
 * Loads something when the page opens, and anew whenever what it is about changes. An answer that comes after that, or
 * after the page was closed, changes nothing. Null is a refusal.
 */
export function useLoaded<Answer>(load: () => Promise<Answer | null>, about?: About) {
  const [loaded, setLoaded] = useState<Loaded<Answer>>({ about, failed: false });
  const [tries, setTries] = useState(0);
  const request = useEffectEvent(load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a further try asks again
  useEffect(() => {
    let late = false;
    const show = (answer: Answer | null) => {
      if (!late) setLoaded(answer === null ? { about, failed: true } : { about, answer, failed: false });
    };
    request().then(show, (error) => {
      console.warn('A page could not load what it shows', error);
      show(null);
    });
    return () => {
      late = true;
    };
  }, [about, tries]);
  function retry() {
    setLoaded({ about, failed: false });
    setTries(tries + 1);
  }
  const { answer, failed } = loaded.about === about ? loaded : { answer: undefined, failed: false };
  return { answer, failed, retry };
}
