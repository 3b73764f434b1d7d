import { unlessKnown } from '@/practice/activity/ActivityVisit';
import { EachElement, type EachElementProps } from '@/practice/activity/EachElement';
import { lookUpDefinitions, type WordDefinition } from './definitions';

/** An action over a list of words: each that the pupil hasn't skipped as known, with what is known of it. */
export const EachWord = (props: EachElementProps<WordDefinition>) => (
  <EachElement<WordDefinition> shows={unlessKnown} definitions={lookUpDefinitions()} {...props} />
);
