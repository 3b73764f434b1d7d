import type { PageProps } from '@/base/routeParams';
import { AmountStep } from './AmountStep';
import { BookStep } from './BookStep';
import { StrategyStep } from './StrategyStep';
import { SummaryStep } from './SummaryStep';
import { readStep } from './steps';

export function WordPlanStep1({ route }: PageProps) {
  const { key, ...step } = readStep(route);
  return <BookStep key={key} {...step} />;
}

export function WordPlanStep2({ route }: PageProps) {
  const { key, ...step } = readStep(route);
  return <StrategyStep key={key} {...step} />;
}

export function WordPlanStep3({ route }: PageProps) {
  const { key, ...step } = readStep(route);
  return <AmountStep key={key} {...step} />;
}

export function WordPlanStep4({ route }: PageProps) {
  const { key, ...step } = readStep(route);
  return <SummaryStep key={key} {...step} />;
}
