import { listOf, numbers, recordOf } from '@/base/reading';
import type { BookKind } from '../books/BookCatalogue';
import type { PlanChange } from '../plans/PlanRequests';

/** A plan as the back end suggests it. */
interface Suggestion {
  文案: string;
  书名: string;
  出版社?: string;
  type: BookKind;
  phrase?: string;
  tmId: number;
  tbId: number;
  tbuId: number;
}

interface SuggestionsReply {
  text?: string;
  plans?: Suggestion[];
}

export const readSuggestionsReply = recordOf<SuggestionsReply>({
  plans: listOf(recordOf<Suggestion>(numbers('tmId', 'tbId', 'tbuId'))),
});

/** The same as the pupil sees and changes it. */
export interface SuggestedPlan extends Omit<Suggestion, '文案' | '书名' | '出版社' | 'tbuId'> {
  title: string;
  tbTitle: string;
  /** The publisher. */
  tmName?: string;
  /** None for a book without units. */
  tbuId?: number;
  wordCount?: number;
  select: boolean;
}

export const readSuggestions = ({ text, plans = [] }: SuggestionsReply) => ({
  text,
  plans: plans.map(
    ({ 文案: title, 书名: tbTitle, 出版社: tmName, ...plan }): SuggestedPlan => ({
      ...plan,
      title,
      tbTitle,
      tmName,
      select: true,
    }),
  ),
});

/** Adds the plans one after another from the bottom up, since the one added last becomes the current one. */
export async function addPlans(
  plans: SuggestedPlan[],
  add: (plan: PlanChange) => Promise<boolean>,
  say: (text: string) => void,
): Promise<void> {
  const amounts = { practiceIdx: 0, strategyId: 0, studyNum: 10, reviewNum: 20 };
  for (const { tbId, tbuId, tbTitle } of [...plans].reverse()) {
    const isAdded = !!tbuId && (await add({ tbId, tbuId, ...amounts, studing: true }));
    if (!isAdded) say(`${tbTitle}: 创建失败`);
  }
}
