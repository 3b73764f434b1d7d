import { type ComponentRef, useContext, useLayoutEffect, useRef, useState } from 'react';
import type { ScrollView, TextInputInstance, View } from 'react-native';
import { blankWays, useKeptKeyboard, useScreen, useSettled } from '@/practice/typing';
import { s } from '@/ui/theme';
import { HeldKeyboardContext } from './HeldKeyboard';

/** What stays in sight above the blank that the pupil types into. */
const ABOVE = s(100);

interface Typing {
  /** The answer is handed in: there is nothing to type into. */
  isSubmitted: boolean;
  /** The return key then leads on. */
  onNext(): void;
}

/** How the pupil types into a question's blanks on this device, and which blank is next to be filled. */
export function useTyping({ isSubmitted, onNext }: Typing) {
  const ways = blankWays(useScreen());
  const held = useContext(HeldKeyboardContext);
  const fields = useRef<(TextInputInstance | null)[]>([]);
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const question = useRef<ComponentRef<typeof View>>(null);
  const [active, setActive] = useState(0);
  const { lost } = useKeptKeyboard('blanks', {
    isWanted: ways.system,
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

  /** The keyboard may have left little of the question in sight. */
  function reveal(blank: number) {
    if (!question.current) return;
    fields.current[blank]?.measureLayout(question.current, (_x, y) =>
      scroll.current?.scrollTo({ y: y - ABOVE, animated: true }),
    );
  }

  return {
    ways,
    active,
    takesReturn,
    /** For the page: what scrolls, and what in it holds the blanks. */
    scroll,
    question,
    /** For a visible text field. */
    fieldOf: (blank: number) => ({
      ref: (field: TextInputInstance | null) => {
        fields.current[blank] = field;
      },
      onFocus() {
        setActive(blank);
        reveal(blank);
      },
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
