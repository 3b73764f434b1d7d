export type { CupState } from '@/game/CupCounter';
export { BookCover } from './BookCover';
export { BookNext } from './BookNext';
export { CardBook } from './CardBook';
export { PlanListModal } from './PlanListModal';
export type { PlanTab } from './PlanTab';
export { TabHeaderPlan } from './TabHeaderPlan';
export { usePlanTab } from './usePlanTab';
export { WithoutPlan } from './WithoutPlan';
