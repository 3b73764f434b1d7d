import { type ComponentType, useState } from 'react';
import { unlessKnown, type VisitOptions } from '@/practice/activity/ActivityVisit';
import type { ActivityProps } from '@/practice/activity/props';
import { useVisit } from '@/practice/activity/useVisit';
import { VisitNotice } from '@/practice/activity/VisitNotice';
import { loadDefinitions, type WordDefinition } from '../definitions';
import { SkipPage } from './SkipPage';
import type { WordPageProps } from './useWordStudy';
import { WordStudyPage } from './WordStudyPage';

/** The "study" action. */
export const WordStudy = (props: ActivityProps) => (
  <NewWords {...props} definitions={loadDefinitions()} Page={WordStudyPage} />
);

interface NewWordsProps extends ActivityProps, Pick<VisitOptions<WordDefinition>, 'definitions'> {
  Page: ComponentType<WordPageProps>;
}

/** Before the first word the pupil leaves out those that are known already. */
export function NewWords({ definitions, Page, ...props }: NewWordsProps) {
  const view = useVisit<WordDefinition>(props, { shows: unlessKnown, definitions });
  const { visit, status, shown, records, current, record, index, turn } = view;
  const [isChosen, setChosen] = useState(false);
  if (status !== 'ready' || !current) return <VisitNotice visit={visit} title="单词" />;
  if (!isChosen && !records.some(Boolean)) {
    return <SkipPage visit={visit} words={shown} onChosen={() => setChosen(true)} />;
  }
  return (
    <Page key={turn} visit={visit} current={current} record={record} index={index} count={shown.length} />
  );
}
