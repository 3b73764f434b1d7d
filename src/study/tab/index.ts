export { BookNext } from './BookNext';
export { CardBook } from './CardBook';
export type { CupState } from './CupCounter';
export { PlanListModal } from './PlanListModal';
export type { PlanTab } from './PlanTab';
export { TabHeaderPlan } from './TabHeaderPlan';
export { usePlanTab } from './usePlanTab';
export { useVisits } from './useVisits';
export { WithoutPlan } from './WithoutPlan';
