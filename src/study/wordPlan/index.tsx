import type { ComponentType } from 'react';
import type { PageProps } from '@/base/routeParams';
import { AmountStep } from './AmountStep';
import { BookStep } from './BookStep';
import { StrategyStep } from './StrategyStep';
import { SummaryStep } from './SummaryStep';
import { readStep, type StepProps } from './steps';

/** Each page keeps its own copy of the plan, so another plan is another page: hence the key. */
const pageOf = (Step: ComponentType<StepProps>) =>
  function WordPlanStep({ route }: PageProps) {
    const { key, ...step } = readStep(route);
    return <Step key={key} {...step} />;
  };

export const WordPlanStep1 = pageOf(BookStep);
export const WordPlanStep2 = pageOf(StrategyStep);
export const WordPlanStep3 = pageOf(AmountStep);
export const WordPlanStep4 = pageOf(SummaryStep);
