export * from './params';
export type { PronunciationResult, ScoredPhone, ScoredWord } from './result';
export { type ScoringEvents, TencentSOE } from './TencentSOE';
