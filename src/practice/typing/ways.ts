import { useWindowDimensions } from 'react-native';
import { isIos, isTablet } from '@/base/device';

/** What the pupil types with. It can be two: an upright Android tablet has the drawn keyboard and may have a real one. */
export interface TypingWays {
  /** The phone's own keyboard, in visible text fields. */
  system: boolean;
  /** The app's keyboard. */
  drawn: boolean;
  /** A hidden field for a real keyboard, which raises none on the screen. */
  capture: boolean;
  /** A pen, into a visible text field that raises no keyboard. */
  pen: boolean;
}

export interface Screen {
  isIos: boolean;
  isTablet: boolean;
  /** Wider than high. */
  isTurned: boolean;
}

export type InputMode = 'letters' | 'blocks' | 'keyboard' | 'handwriting';

/** The ways of an exercise whose blanks are filled where they stand in the text. */
export function blankWays({ isIos, isTablet, isTurned }: Screen): TypingWays {
  const isTurnedTablet = isTablet && isTurned;
  const system = isIos && !isTurnedTablet;
  return { system, drawn: !system && !isTurnedTablet, capture: !system && isTablet, pen: false };
}

/** The ways of an exercise that asks for one answer, in the mode that the pupil has chosen. */
export const answerWays = (mode: InputMode, { isIos }: Pick<Screen, 'isIos'>): TypingWays => ({
  system: mode === 'keyboard' && isIos,
  drawn: mode === 'keyboard' && !isIos,
  capture: mode !== 'handwriting' && !(mode === 'keyboard' && isIos),
  pen: mode === 'handwriting',
});

export function useScreen(): Screen {
  const { width, height } = useWindowDimensions();
  return { isIos, isTablet, isTurned: width > height };
}
