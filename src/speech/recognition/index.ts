export { OneSentenceRecognizerModule, RealTimeRecognizerModule } from './modules';
export type { RecognizerEvent } from './RecognizerHub';
export { TencentASRWebSocket } from './TencentASRWebSocket';
