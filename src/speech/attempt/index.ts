export type { AttemptView } from './Attempt';
export * from './plan';
export { useReading } from './useAttempt';
