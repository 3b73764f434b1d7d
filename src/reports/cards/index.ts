export { Card, cardOf } from './Card';
export type { AnswerCardData, CardSource } from './types';
