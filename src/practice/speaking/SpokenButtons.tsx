import type { ReactNode } from 'react';
import { MyButton } from '../frame/MyButton';
import type { Spoken } from './useSpoken';

interface SpokenButtonsProps {
  spoken: Spoken;
  /** Whether there is a model, ready to be heard. */
  canHear?: boolean;
  /** The pupil can speak again while the last recording still plays. */
  canInterrupt?: boolean;
  /** In place of the button that plays the model. */
  children?: ReactNode;
}

/** Hear the model, say it, hear yourself. */
export function SpokenButtons({
  spoken,
  canHear = false,
  canInterrupt = false,
  children,
}: SpokenButtonsProps) {
  const { playing } = spoken;
  return (
    <>
      {children ?? (
        <MyButton
          name={playing === 'model' ? 'pause' : 'kaishi1'}
          disable={!canHear}
          onClick={spoken.toggleModel}
        />
      )}
      <MyButton
        size="big"
        name="audio-fill"
        remark="AI评测"
        disable={playing === 'model' || (playing === 'own' && !canInterrupt)}
        onClick={spoken.say}
      />
      <OwnButton spoken={spoken} />
    </>
  );
}

export const OwnButton = ({
  spoken: { playing, recording, playOwn },
}: Pick<SpokenButtonsProps, 'spoken'>) => (
  <MyButton
    name="saying"
    className={playing === 'own' ? 'saying-playAudio' : ''}
    disable={!recording}
    onClick={playOwn}
  />
);

export const TOO_EARLY = { title: '请先录音', content: '语音成功识别后，可切换下一个' };
