import { scoringService, shared } from '../services';
import { TencentSOE } from './TencentSOE';

export type { PronunciationResult, ScoredPhone, ScoredWord } from './result';
export * from './tasks';

export const createScoring = () => new TencentSOE({ ...shared, service: scoringService });
