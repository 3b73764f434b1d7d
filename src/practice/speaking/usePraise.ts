import { useEffect, useEffectEvent, useState } from 'react';
import { getFileUrl } from '@/base/files';
import type { useSafeSoundPlayer } from '@/speech/sound';

type Player = Pick<ReturnType<typeof useSafeSoundPlayer<'praise'>>, 'play'>;

/**
 * Plays the sound for a good answer. `then` follows it after a rest of so many ms, as the page is by then, unless
 * another sound or a recording comes in between.
 */
export function usePraise({ play }: Player, then?: () => void, rest = 0) {
  const [heard, setHeard] = useState(0);
  const goOn = useEffectEvent(() => then?.());
  useEffect(() => {
    if (heard > 0) goOn();
  }, [heard]);
  const onEnd = (finished: boolean) => finished && setHeard(heard + 1);
  return () => play({ name: 'praise', url: getFileUrl('assets/sucess.m4a'), rest, onEnd });
}
