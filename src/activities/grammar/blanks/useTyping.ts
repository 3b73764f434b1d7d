import { useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { systemKeyboard } from '@/platform/systemKeyboard';
import { blankWays, useKeptKeyboard, useScreen, useSettled } from '@/practice/typing';
import { usePlaceInSight } from '@/ui/inSight';
import { useDuoOuterScreen } from '@/ui/page';
import { HeldKeyboardContext } from './HeldKeyboard';

interface Typing {
  /** The answer is handed in: there is nothing to type into. */
  isSubmitted: boolean;
  /** The first blank with a mistake, which the result is about. */
  mistake?: number;
  /** The return key then leads on. */
  onNext(): void;
}

/** How the pupil types into a question's blanks on this device, and which blank is next to be filled. */
export function useTyping({ isSubmitted, mistake, onNext }: Typing) {
  const ways = blankWays(useScreen());
  const held = useContext(HeldKeyboardContext);
  const fields = useRef<(TextInputInstance | null)[]>([]);
  const [active, setActive] = useState(0);
  const sight = usePlaceInSight(isSubmitted ? (mistake ?? active) : active);
  // The folding phone's outer screen can't hold the answer, its result and a keyboard at once.
  const isInTheWay = useDuoOuterScreen() && isSubmitted;
  useEffect(() => {
    if (isInTheWay) systemKeyboard.dismiss();
  }, [isInTheWay]);
  const { lost } = useKeptKeyboard('blanks', {
    isWanted: ways.system && !isInTheWay,
    turn: isSubmitted,
    // The keyboard would go down with the last text field.
    delay: isSubmitted ? 30 : undefined,
    target: () => (isSubmitted ? held.field.current : fields.current[active]),
    holder: () => held.field.current,
  });
  // A second press of the return key would skip the result.
  const takesReturn = useSettled(isSubmitted ? '下一题' : '');
  useLayoutEffect(() =>
    held.listen({ onReturn: () => isSubmitted && takesReturn && onNext(), onBlur: lost }),
  );

  return {
    ways,
    active,
    takesReturn,
    sight,
    /** For a visible text field. */
    fieldOf: (blank: number) => ({
      ref: (field: TextInputInstance | null) => {
        fields.current[blank] = field;
      },
      onFocus: () => setActive(blank),
      onBlur: lost,
    }),
    goTo(blank: number) {
      setActive(blank);
      fields.current[blank]?.focus();
    },
    /** Before the text fields go away. */
    hold: () => ways.system && held.field.current?.focus(),
  };
}
