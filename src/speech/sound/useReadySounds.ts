import { useState } from 'react';
import { soundPlayer } from '@/platform/soundPlayer';
import { useLeaving } from '../useLeaving';
import { prepareSoundPlayback } from './playback';
import { ReadySounds } from './ReadySounds';

/** Sounds loaded ahead, beside the screen's one sound. They are freed when another page covers the screen. */
export function useReadySounds(): ReadySounds {
  const [sounds] = useState(() => new ReadySounds(soundPlayer, prepareSoundPlayback));
  useLeaving(sounds.release);
  return sounds;
}
