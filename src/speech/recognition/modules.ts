import { oneSentenceParts, realTimeParts, recorder } from '../services';
import { OneSentenceRecognizer } from './OneSentenceRecognizer';
import { RealTimeRecognizer } from './RealTimeRecognizer';
import { RecognizerHub } from './RecognizerHub';

const hub = new RecognizerHub(recorder);

/** Recognises answers that were recorded before. */
export const OneSentenceRecognizerModule = new OneSentenceRecognizer({ ...oneSentenceParts, hub });

/** Recognises speech while a call runs. */
export const RealTimeRecognizerModule = new RealTimeRecognizer({ ...realTimeParts, hub });
