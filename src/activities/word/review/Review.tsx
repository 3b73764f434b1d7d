import type { ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { formsOf, sensesOf, type WordDefinition } from '@/practice/word/definitions';
import { EachWord } from '@/practice/word/EachWord';
import { FamilyPanel, FormsRow, SensesPanel } from '@/practice/word/WordFacts';
import { WordStudyScoreBadge } from '../parts/WordStudyScoreBadge';
import { ReviewPage } from './ReviewPage';

/** The "review" action: the examples of known words. */
export const Review = (props: ActivityProps) => <EachWord {...props} title="句子朗读" page={WordReview} />;

/** Below it the word stands out as one to practise. */
const READ_WELL = 80;

function WordReview(props: ElementProps<WordDefinition>) {
  const { forms, family } = formsOf(props.definition);
  return (
    <ReviewPage
      {...props}
      badge={(score) => <WordStudyScoreBadge of="sentence" suggestedScore={score} />}
      markColor={(score = 100) => (score < READ_WELL ? '#EC654C' : '#3BC97C')}
    >
      <FormsRow forms={forms} />
      <SensesPanel senses={sensesOf(props.definition)} />
      <FamilyPanel family={family} />
    </ReviewPage>
  );
}
