import { type ReactNode, useState } from 'react';
import { isTablet } from '@/base/device';
import { EachElement, type EachElementProps } from '@/practice/activity/EachElement';
import type { useVisitView } from '@/practice/activity/useVisit';
import { PreferredOrientationLocker } from '@/ui/preferredOrientation';
import { HelpContext } from './help';

interface ReadAloudProps extends Omit<EachElementProps<undefined>, 'before'> {
  /** A page that comes before the first sentence. */
  intro(view: ReturnType<typeof useVisitView<undefined>>, onStart: () => void): ReactNode;
  /** Whether the pupil goes straight on with the sentences: unless told, in a lesson that was begun before. */
  isBegun?: boolean;
  /** Whether explanations are shown from the start. */
  isHelped?: boolean;
}

/** A text that is read aloud sentence by sentence, after a page that presents it as a whole. */
export function ReadAloud({ intro, isBegun, isHelped = false, ...props }: ReadAloudProps) {
  const [isReading, setReading] = useState(isBegun ?? props.myPractice.curLesson?.progress !== 0);
  const help = useState(isHelped);
  return (
    <HelpContext value={help}>
      {isTablet && <PreferredOrientationLocker orientation="any" />}
      <EachElement
        beforeFirst={() => setReading(false)}
        {...props}
        before={(view) => !isReading && intro(view, () => setReading(true))}
      />
    </HelpContext>
  );
}
