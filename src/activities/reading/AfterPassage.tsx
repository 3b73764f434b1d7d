import { type ComponentType, useState } from 'react';
import { unlessKnown } from '@/practice/activity/ActivityVisit';
import { EachElement, type ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { Reading, ReadingContext } from './Reading';
import { ReadPage } from './ReadPage';

interface AfterPassageProps extends ActivityProps {
  page: ComponentType<ElementProps>;
}

/** On phones: first the passage, then its questions, one by one. Actions in a row that are alike share the passage. */
export function AfterPassage(props: AfterPassageProps) {
  const { curActionIndex: index, curAction, curLesson } = props.myPractice;
  const [isReading, setReading] = useState(curLesson?.subs[index - 1]?.action !== curAction?.action);
  const [reading] = useState(() => new Reading());
  return (
    <ReadingContext value={reading}>
      <EachElement
        {...props}
        shows={unlessKnown}
        beforeFirst={index === 0 ? () => setReading(true) : undefined}
        before={({ visit, content }) =>
          isReading && <ReadPage visit={visit} content={content} onDone={() => setReading(false)} />
        }
      />
    </ReadingContext>
  );
}
