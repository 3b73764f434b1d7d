import { useEffect } from 'react';
import { getFileUrl } from '@/base/files';
import { isReadyFlag } from '@/practice/word/definitions';
import { prefetchAudio, sayNoSound, useSafeSoundPlayer } from '@/speech/sound';
import type { BookWord } from './photobooks';

/** Words whose sounds are fetched when the book opens, and after each that was heard. */
const AT_FIRST = 40;
const AHEAD = 5;

/** The sounds of a book's words, by their places. */
export function useWordSounds(words: BookWord[]) {
  const { playing, play, stop } = useSafeSoundPlayer<string>();
  const urls = words.map((word) => (isReadyFlag(word, 'audioReady') ? getFileUrl(word.audio) : ''));
  const first = urls.slice(0, AT_FIRST).join('\n');
  useEffect(() => prefetchAudio(first.split('\n')), [first]);

  function hear(at: number) {
    stop();
    const url = urls[at];
    if (!url) return;
    play({ name: String(at), url, onLoadError: sayNoSound });
    prefetchAudio(urls.slice(at + 1, at + 1 + AHEAD));
  }
  return { playing, stop, hear, has: (at: number) => !!urls[at] };
}

export type WordSounds = ReturnType<typeof useWordSounds>;
