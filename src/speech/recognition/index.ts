import { files } from '@/platform/files';
import { recognitionService, sentenceService, shared } from '../services';
import { RealTimeRecognizer } from './RealTimeRecognizer';
import { SentenceRecognizer } from './SentenceRecognizer';
import { SpokenAnswer } from './SpokenAnswer';

export type { Listening, RealTimeRecognizer } from './RealTimeRecognizer';

const recognizer = new SentenceRecognizer({
  cloud: sentenceService,
  keys: shared.keys,
  files,
  fetch: (input, init) => fetch(input, init),
});

export const createAnswering = () => new SpokenAnswer({ recorder: shared.recorder, recognizer });

/** For calls: one listens at a time. */
export const realTimeRecognizer = new RealTimeRecognizer({ ...shared, service: recognitionService });
