export type { AttemptView } from './Attempt';
export * from './plan';
export { useAnswer, useReading } from './useAttempt';
