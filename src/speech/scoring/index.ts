export * from './params';
export type { PronunciationResult, ScoredPhone, ScoredWord } from './result';
export { TencentSOE } from './TencentSOE';
