export { Card, cardOf, hasCard } from './Card';
export type { AnswerCardData, CardSource } from './types';
