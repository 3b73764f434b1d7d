import type { ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import type { WordDefinition } from '@/practice/word/definitions';
import { RenderScore } from '../parts/RenderScore';
import { StudyPage } from './StudyPage';
import { NewWords } from './WordStudy';

/** The "kidStudy" action: new words for young children. */
export const KidStudy = (props: ActivityProps) => <NewWords {...props} page={KidStudyPage} />;

const KidStudyPage = (props: ElementProps<WordDefinition>) => (
  <StudyPage
    {...props}
    isYoung
    meaning={props.definition.unitMeaning}
    badge={(score) => <RenderScore score={score} />}
  />
);
