export { BookNext, SectionLine } from './BookNext';
export { CardBook, type CardBookProps } from './CardBook';
export type { CupState } from './CupCounter';
export { PlanListModal } from './PlanListModal';
export type { PlanTab, PlanTabKind, PlanTabState } from './PlanTab';
export { TabHeaderPlan, type TabHeaderPlanProps } from './TabHeaderPlan';
export { usePlanTab } from './usePlanTab';
export { useVisits, type VisitedPart } from './useVisits';
export { WithoutPlan } from './WithoutPlan';
