import type { ActivityProps } from '@/practice/activity/props';
import { useVisit } from '@/practice/activity/useVisit';
import { VisitNotice } from '@/practice/activity/VisitNotice';
import type { LoadedAction } from '@/practice/activity/view';
import { firstUndone } from '@/practice/sentence/leadReading';
import { LeadPage } from './LeadPage';

const nextSentence = ({ records, elements }: LoadedAction) => firstUndone(records, elements);

/** The "aiRead" action: the pupil is led through a text, sentence by sentence. */
export function AiRead(props: ActivityProps) {
  const view = useVisit<undefined>(props, {
    onMissing: 'leave',
    answersInTenths: true,
    resumeAt: nextSentence,
    isDone: (loaded) => nextSentence(loaded) < 0,
  });
  return view.status === 'ready' ? <LeadPage view={view} /> : <VisitNotice visit={view.visit} />;
}
