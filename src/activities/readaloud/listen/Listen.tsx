import type { TextbookElement } from '@/base/records';
import type { ActivityProps } from '@/practice/activity/props';
import { ReadAloud } from '../ReadAloud';
import { ListenPage } from './ListenPage';
import { ListenReadPage } from './ListenReadPage';

/** The "listen" action: a passage is heard as a whole, then each sentence is read after its model. */
export function Listen(props: ActivityProps) {
  const { services, curPractice } = props.myPractice;
  const { skipWholeListen = false, backDelta } = curPractice ?? {};
  // Who comes from a reader has heard the passage there, and wants only the sentences that have a sound.
  const fromReader = {
    isHelped: true,
    shows: ({ exampleAudio }: TextbookElement) => !!exampleAudio,
    onMissing: 'leave',
    beforeFirst: () => services.router.back(backDelta || 1),
  } as const;
  return (
    <ReadAloud
      {...props}
      page={ListenReadPage}
      isBegun={skipWholeListen}
      intro={(view, onStart) => <ListenPage view={view} onNext={onStart} />}
      {...(skipWholeListen && fromReader)}
    />
  );
}
