export { OneSentenceRecognizerModule, RealTimeRecognizerModule } from './modules';
export type { OneSentenceConfig, RealTimeOptions } from './options';
export type { RecognizedSentence, RecognizerEvent, RecognizerFailure } from './RecognizerHub';
export { TencentASRWebSocket } from './TencentASRWebSocket';
