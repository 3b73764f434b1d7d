export type { AttemptView } from './Attempt';
export * from './plan';
export { engines, useAnswer, useReading } from './useAttempt';
