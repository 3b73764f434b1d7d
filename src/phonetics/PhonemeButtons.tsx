import { MyButton } from '@/practice/frame/MyButton';
import type { Phoneme } from './usePhoneme';

/** See the mouth move, say the phoneme, hear yourself. */
export function PhonemeButtons({ phoneme }: { phoneme?: Phoneme }) {
  const { isReady = false, isPlaying = false, recording, isPlayingOwn } = phoneme ?? {};
  return (
    <>
      <MyButton name={isPlaying ? 'pause' : 'kaishi1'} disable={!isReady} onClick={phoneme?.toggleMouth} />
      <MyButton size="big" name="audio-fill" disable={!isReady || isPlaying} onClick={phoneme?.say} />
      <MyButton
        name="saying"
        className={isPlayingOwn ? 'saying-playAudio' : ''}
        disable={!recording}
        onClick={phoneme?.playOwn}
      />
    </>
  );
}
