import type { KeyPhrase } from '@/base/records';

/** A part of a sentence; one that can be explained has its phrase. */
interface Piece {
  text: string;
  phrase?: KeyPhrase;
}

/** Cuts a sentence around its phrases. Where two begin at the same place, the one listed first counts. */
export function cutAtPhrases(sentence: string, phrases: readonly KeyPhrase[] = []): Piece[] {
  const known = phrases.filter(({ phrase }) => phrase);
  const pieces: Piece[] = [];
  let plain = '';
  const addPlain = () => {
    if (plain) pieces.push({ text: plain });
    plain = '';
  };
  for (let at = 0; at < sentence.length; ) {
    const phrase = known.find((one) => sentence.startsWith(one.phrase, at));
    if (phrase) {
      addPlain();
      pieces.push({ text: phrase.phrase, phrase });
    } else {
      plain += sentence[at];
    }
    at += phrase?.phrase.length ?? 1;
  }
  addPlain();
  return pieces;
}
