import type { ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import type { WordDefinition } from '@/practice/word/definitions';
import { EachWord } from '@/practice/word/EachWord';
import { RenderScore } from '../parts/RenderScore';
import { ReviewPage } from './ReviewPage';

/** The "kidReview" action: the examples of known words, for young children. */
export const KidReview = (props: ActivityProps) => (
  <EachWord {...props} title="句子朗读" page={KidWordReview} />
);

const KidWordReview = (props: ElementProps<WordDefinition>) => (
  <ReviewPage {...props} badge={(score) => <RenderScore score={score} />} markColor={() => '#59C48A'} />
);
