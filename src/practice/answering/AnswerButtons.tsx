import type { ReactNode } from 'react';
import { resolveRecordingSoundSource, type SoundRequest } from '@/speech/sound';
import { MyButton, type MyButtonProps } from '../frame/MyButton';
import type { useGradedAnswer } from './useGradedAnswer';

export interface AnswerButtonsProps {
  answer: Pick<ReturnType<typeof useGradedAnswer>, 'recording' | 'say'>;
  sound: { playing?: string; play(request: SoundRequest<'own'>): void };
  /** Before the one that records. */
  button?: ReactNode;
  /** The size of the button that records. */
  size?: MyButtonProps['size'];
  /** Whether nothing can be recorded now. */
  isBusy?: boolean;
}

/** Record an answer, and hear it. */
export const AnswerButtons = ({ answer, sound, button, size = 'big', isBusy }: AnswerButtonsProps) => (
  <>
    {button}
    <MyButton size={size} className="green" name="audio-fill" disable={isBusy} onClick={answer.say} />
    <MyButton
      name="saying"
      className={sound.playing === 'own' ? 'saying-playAudio' : ''}
      disable={!answer.recording}
      onClick={() => sound.play({ name: 'own', ...resolveRecordingSoundSource(answer.recording) })}
    />
  </>
);
