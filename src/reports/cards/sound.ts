import { useId, useState } from 'react';
import { useStorePart } from '@/base/Store';
import { soundPlayer } from '@/platform/soundPlayer';
import { OneSound, prepareSoundPlayback } from '@/speech/sound';
import { useLeaving } from '@/speech/useLeaving';

/** The one sound of all answer cards and their sheets. */
export const cardSound = new OneSound<string>(soundPlayer, prepareSoundPlayback);

/** One recording on a card. Only the cards whose sound begins or ends are drawn again. */
export function useCardSound(url: string) {
  const name = useId();
  const [stop] = useState(() => () => {
    if (cardSound.current() === name) cardSound.stop();
  });
  useLeaving(stop);
  const isPlaying = useStorePart(cardSound, (playing) => playing === name);
  function toggle() {
    if (isPlaying) return stop();
    cardSound.setSpeed(1);
    if (url) cardSound.play({ name, url });
  }
  return { isPlaying, toggle };
}
