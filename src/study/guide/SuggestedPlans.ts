import { Store } from '@/base/Store';
import type { BookKind } from '../books/BookCatalogue';
import type { PlanChange } from '../plans/PlanRequests';
import type { VisitedPart } from '../tab/useVisits';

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

interface SuggestionsReply {
  text?: string;
  plans?: Suggestion[];
}

interface SuggestionsState {
  /** "failed" only while no list was ever answered. */
  status: 'loading' | 'failed' | 'ready';
  text?: string;
  plans: SuggestedPlan[];
  adding: boolean;
}

interface SuggestedPlansParts {
  suggestions(): Promise<SuggestionsReply | null>;
  add(plan: PlanChange): Promise<unknown>;
  say(text: string): void;
  openTab(tab: '/word' | '/study'): void;
}

/** The plans that the back end suggests to a new pupil, who leaves out some, changes others and adds the rest. */
export class SuggestedPlans extends Store<SuggestionsState> implements VisitedPart {
  private visit = 0;

  constructor(private parts: SuggestedPlansParts) {
    super({ status: 'loading', plans: [], adding: false });
  }

  show = async (): Promise<void> => {
    this.hide();
    const { visit } = this;
    if (this.current().status === 'failed') this.update({ status: 'loading' });
    const reply = await this.parts.suggestions().catch(() => null);
    if (visit !== this.visit) return;
    if (!reply) {
      this.parts.say('获取推荐计划失败');
      if (this.current().status === 'loading') this.update({ status: 'failed' });
      return;
    }
    const plans = (reply.plans ?? []).map(({ 文案: title, 书名: tbTitle, 出版社: tmName, ...plan }) => ({
      ...plan,
      title,
      tbTitle,
      tmName,
      select: true,
    }));
    this.update({ status: 'ready', text: reply.text, plans });
  };

  hide = (): void => {
    this.visit += 1;
  };

  onSelectPlan = (index: number): void =>
    this.onUpdatePlan({ select: !this.current().plans[index]?.select }, index);

  onUpdatePlan = (changes: Partial<SuggestedPlan>, index: number): void => {
    this.update({
      plans: this.current().plans.map((plan, i) => (i === index ? { ...plan, ...changes } : plan)),
    });
  };

  /** Each waits for the one before, from the bottom up: the plan added last becomes the current one. */
  onAddPlanBtn = async (): Promise<void> => {
    const selected = this.current().plans.filter(({ select }) => select);
    const first = selected[0];
    if (!first || this.current().adding) return;
    const { visit } = this;
    this.update({ adding: true });
    for (const plan of selected.reverse()) await this.onAddPlan(plan);
    this.update({ adding: false });
    if (visit === this.visit) this.parts.openTab(first.type === '词典' ? '/word' : '/study');
  };

  private async onAddPlan({ tbId, tbuId, tbTitle }: SuggestedPlan) {
    const amounts = { practiceIdx: 0, strategyId: 0, studyNum: 10, reviewNum: 20 };
    const request = tbuId && this.parts.add({ tbId, tbuId, ...amounts, studing: true }).catch(() => null);
    if (typeof (await request) !== 'number') this.parts.say(`${tbTitle}: 创建失败`);
  }

  private update(changes: Partial<SuggestionsState>) {
    this.set({ ...this.current(), ...changes });
  }
}
